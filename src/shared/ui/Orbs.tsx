import { StyleSheet, View } from 'react-native';

export interface OrbsProps {
  /** How large the area is that they lie in. */
  on?: keyof typeof orbs;
}

/** Pale circles on a large coloured area, which cuts them at its edge. */
export function Orbs({ on = 'tile' }: OrbsProps) {
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.area]}>
      {orbs[on].map(({ size, color, ...place }) => (
        <View
          key={size}
          style={[
            styles.orb,
            place,
            { width: size, height: size, borderRadius: size / 2, backgroundColor: color },
          ]}
        />
      ))}
    </View>
  );
}

const orbs = {
  tile: [{ size: 120, right: -34, top: -46, color: 'rgba(255,255,255,.1)' }],
  banner: [
    { size: 210, right: -50, top: -60, color: 'rgba(255,255,255,.09)' },
    { size: 130, left: 120, top: 0, color: 'rgba(255,255,255,.09)' },
  ],
  shop: [
    { size: 330, right: -130, top: -120, color: 'rgba(255,255,255,.06)' },
    { size: 300, left: -150, top: 380, color: 'rgba(255,255,255,.05)' },
  ],
  play: [
    { size: 360, right: -150, top: -90, color: 'rgba(255,255,255,.1)' },
    { size: 260, left: -130, top: '30%' as const, color: 'rgba(255,255,255,.08)' },
    { size: 300, right: -110, bottom: -70, color: 'rgba(255,255,255,.08)' },
  ],
  game: [
    { size: 420, left: -190, top: -150, color: 'rgba(255,255,255,.05)' },
    { size: 360, right: -160, bottom: -90, color: 'rgba(255,255,255,.05)' },
  ],
  lobby: [
    { size: 300, right: -110, top: -150, color: 'rgba(255,255,255,.08)' },
    { size: 220, left: -110, top: 90, color: 'rgba(255,255,255,.08)' },
  ],
  page: [
    { size: 420, left: -170, top: -130, color: 'rgba(255,255,255,.045)' },
    { size: 300, right: -120, top: 210, color: 'rgba(255,255,255,.05)' },
    { size: 520, left: -190, bottom: -260, color: 'rgba(64,0,93,.13)' },
  ],
};

const styles = StyleSheet.create({
  area: { overflow: 'hidden', pointerEvents: 'none' },
  orb: { position: 'absolute' },
});
