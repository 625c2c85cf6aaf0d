package app.rozider.talk

import android.Manifest.permission.RECORD_AUDIO
import android.app.Notification
import android.app.PendingIntent
import android.app.Service
import android.content.Intent
import android.content.pm.PackageManager.PERMISSION_GRANTED
import android.content.pm.ServiceInfo.FOREGROUND_SERVICE_TYPE_MEDIA_PLAYBACK
import android.content.pm.ServiceInfo.FOREGROUND_SERVICE_TYPE_MICROPHONE
import android.os.IBinder
import android.os.PowerManager
import androidx.core.app.NotificationChannelCompat
import androidx.core.app.NotificationCompat
import androidx.core.app.NotificationManagerCompat
import androidx.core.app.ServiceCompat
import androidx.core.content.ContextCompat
import com.facebook.react.ReactApplication
import com.facebook.react.bridge.Arguments
import com.facebook.react.jstasks.HeadlessJsTaskConfig
import com.facebook.react.jstasks.HeadlessJsTaskContext

/**
 * As long as its notice stands, Android leaves the app its sound and its microphone, and the script
 * its timers: without them a talk whose line breaks behind a dark screen would never look for another.
 */
class OngoingTalkService : Service() {
  private var task: Int? = null
  private val awake by lazy {
    getSystemService(PowerManager::class.java)
      .newWakeLock(PowerManager.PARTIAL_WAKE_LOCK, "rozider:talk")
      .apply { setReferenceCounted(false) }
  }

  /** Of the script that runs now; there is none while the app starts anew. */
  private val tasks
    get() = (application as ReactApplication).reactHost?.currentReactContext?.let {
      HeadlessJsTaskContext.getInstance(it)
    }

  override fun onBind(intent: Intent?): IBinder? = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    val title = intent?.getStringExtra(TITLE)
    val text = intent?.getStringExtra(TEXT)
    try {
      ServiceCompat.startForeground(this, NOTICE, notice(title, text), types())
    } catch (_: RuntimeException) {
      // The member has left the app in this very moment: the talk goes on as long as Android lets it.
      stopSelf()
      return START_NOT_STICKY
    }
    keepTimers()
    return START_NOT_STICKY
  }

  override fun onDestroy() {
    task?.let { tasks?.finishTask(it) }
    awake.release()
  }

  /** React Native stops them with the screen, unless a task runs: this one does nothing else. */
  private fun keepTimers() {
    awake.acquire()
    task = task ?: tasks?.startTask(HeadlessJsTaskConfig(TASK, Arguments.createMap(), 0, true))
  }

  /** Android refuses a service for the microphone to an app that may not open it. */
  private fun types(): Int {
    val maySpeak = ContextCompat.checkSelfPermission(this, RECORD_AUDIO) == PERMISSION_GRANTED
    val microphone = if (maySpeak) FOREGROUND_SERVICE_TYPE_MICROPHONE else 0
    return FOREGROUND_SERVICE_TYPE_MEDIA_PLAYBACK or microphone
  }

  private fun notice(title: String?, text: String?): Notification {
    val name = applicationInfo.loadLabel(packageManager)
    val channel = NotificationChannelCompat.Builder(CHANNEL, NotificationManagerCompat.IMPORTANCE_LOW)
    NotificationManagerCompat.from(this).createNotificationChannel(channel.setName(name).build())

    val app = packageManager.getLaunchIntentForPackage(packageName)
    return NotificationCompat.Builder(this, CHANNEL)
      .setContentTitle(title)
      .setContentText(text)
      .setContentIntent(app?.let { PendingIntent.getActivity(this, 0, it, PendingIntent.FLAG_IMMUTABLE) })
      .setSmallIcon(android.R.drawable.stat_sys_phone_call)
      .setColor(COLOR)
      .setOngoing(true)
      .setSilent(true)
      .build()
  }

  companion object {
    const val TITLE = "title"
    const val TEXT = "text"
    private const val TASK = "talk"
    private const val CHANNEL = "talks"
    private const val NOTICE = 1
    private const val COLOR = 0xFF9B144A.toInt()
  }
}
