// A skill's icon that fills with colour from below as the mana for it comes together.
uniform float _LinePosition; // 0 at the foot, 1 at the top

#picture
vec4 paint(vec4 texel, vec4 tint, vec2 place)
{
    float above = place.y - _LinePosition;
    vec3 unlit = dot(texel.rgb, vec3(0.299, 0.587, 0.114)) * vec3(0.4, 0.48, 0.54);
    vec3 line = vec3(0.55, 0.82, 1.0) * texel.a;
    return vec4(above > 0.02 ? unlit : above > -0.02 ? line : texel.rgb * (_LinePosition < 1.0 ? 0.75 : 1.0), texel.a) * tint;
}
