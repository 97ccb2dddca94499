// Fades a graphic out towards the edges of a Rect2DHelper's rectangle.
uniform vec4 _FadeRect;             // its lower left and upper right corners in window pixels
uniform int _FADE_X = 0;
uniform int _FADE_Y = 0;
uniform float _ThresholdX = 1.0;    // where the fade begins: 0 in the middle, 1 at the edge
uniform float _ThresholdY = 1.0;
uniform float _FadeMult = 1.0;      // above 1 it is complete before the edge

#picture
vec4 paint(vec4 texel, vec4 tint, vec2 place)
{
    vec2 fromMiddle = abs((gl_FragCoord.xy - _FadeRect.xy) / max(_FadeRect.zw - _FadeRect.xy, 1.0) * 2.0 - 1.0);
    vec2 threshold = vec2(_ThresholdX, _ThresholdY);
    vec2 faded = clamp((fromMiddle - threshold) / max(1.0 - threshold, 0.001) * _FadeMult, 0.0, 1.0);
    return texel * tint * (1.0 - dot(faded, vec2(_FADE_X, _FADE_Y)));
}
