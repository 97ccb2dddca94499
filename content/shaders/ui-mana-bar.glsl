// A mana bar whose leading end glows.
uniform float _LinePosition; // an angle: a quarter turn when empty, 0 when full

#picture
vec4 paint(vec4 texel, vec4 tint, vec2 place)
{
    float behindEnd = 1.0 - _LinePosition / 1.5707964 - place.x;
    return vec4(mix(texel.rgb, vec3(texel.a), 0.7 * (1.0 - smoothstep(0.0, 0.08, behindEnd))), texel.a) * tint;
}
