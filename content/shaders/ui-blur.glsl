// One direction of a Gaussian blur. The result is opaque.
uniform vec2 blurDirection; // from one sample to the next, in parts of the picture

#picture
vec4 paint(vec4 texel, vec4 tint, vec2 place)
{
    const float weights[4] = float[](0.1945946, 0.1216216, 0.054054, 0.016216);
    vec3 sum = texel.rgb * 0.227027;
    for (int i = 0; i < 4; i++)
    {
        vec2 offset = blurDirection * float(i + 1);
        sum += (texture(pixels, vertexUv + offset).rgb + texture(pixels, vertexUv - offset).rgb) * weights[i];
    }
    return vec4(sum, 1.0);
}
