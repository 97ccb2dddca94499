// The tutorial's dimmer, with a hole that closes in on its focus. Positions are fractions of the screen, from the lower left.
uniform int _TYPE_RECT = 0;
uniform vec4 _MaskPosition;         // a circle: width / height, its inverse, the focus; a rectangle: the focus, then 1 minus it
uniform float _AlphaRange = 0.0;    // from 0, where the hole covers the screen, to 1
uniform float _HoleRadius = 0.11;   // what remains at 1, as a fraction of the screen's height

#picture
vec4 paint(vec4 texel, vec4 tint, vec2 place)
{
    float radius = mix(2.0, _HoleRadius, _AlphaRange);
    float reach = length((place - _MaskPosition.zw) * vec2(_MaskPosition.x, 1.0));
    if (_TYPE_RECT != 0)
    {
        vec2 offset = abs(place - _MaskPosition.xy);
        reach = max(offset.x, offset.y);
    }
    return texel * tint * smoothstep(radius, radius + 0.025, reach);
}
