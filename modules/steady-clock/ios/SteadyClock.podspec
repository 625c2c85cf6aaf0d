Pod::Spec.new do |s|
  s.name = 'SteadyClock'
  s.version = '1.0.0'
  s.summary = 'A clock that counts on while an iPhone sleeps'
  s.author = 'Rozider'
  s.homepage = 'https://rozider.app'
  s.platforms = { ios: '16.4' }
  s.swift_version = '5.9'
  s.source = { git: '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
