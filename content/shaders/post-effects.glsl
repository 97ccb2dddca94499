// The passes of PostEffectsController, which names them by their order.
uniform vec2 texelSize;                             // of the source

uniform vec4 _VignetteParameters;                   // where it begins, darkness, contrast, how much it softens towards the edge
uniform vec3 _VignetteCoeffs;                       // the colour that contrast leaves as it is
uniform vec2 _VignetteCenter;

uniform vec2 _BloomTuning;                          // the weights of the near and the far samples
uniform vec4 _BloomParameters;                      // spread, strength of the tint, threshold, intensity
uniform vec4 _BloomColor;
uniform sampler2D _Bloom;

uniform sampler2D _Distortion;
uniform float _DistortionParameters;
uniform mat4 _ColorNormalRotationMatrix;

uniform vec4 _DOFTuning;                            // the blurred copy's size; the focus and the full blur as shares of the far distance
uniform sampler2D _DOFTex;
uniform sampler2D _CameraDepthTexture;
uniform vec2 _ClipPlanes;

vec4 averageCorners(vec2 at, vec2 reach)
{
    return (texture(pixels, at + reach) + texture(pixels, at - reach)
        + texture(pixels, at + vec2(reach.x, -reach.y)) + texture(pixels, at + vec2(-reach.x, reach.y))) * 0.25;
}

vec2 distorted()
{
    vec2 offset = (vec4(texture(_Distortion, vertexUv).rgb, 0.0) * _ColorNormalRotationMatrix).xy;
    // Eight bits can't store one half exactly, so the smallest offsets are dropped.
    offset = sign(offset) * max(abs(offset) - 0.004, 0.0);
    return vertexUv + offset * vec2(texelSize.x / texelSize.y, -1.0) * _DistortionParameters * 0.001;
}

// Keeps what is brighter than the threshold. The result's alpha is 0, which tells a second run to only shrink it.
vec4 brightParts(vec2 at, float isScene)
{
    if (isScene < 0.5)
        return vec4(averageCorners(vertexUv, texelSize * 0.5).rgb, 0.0);
    vec3 sum = vec3(0.0);
    for (int y = -3; y <= 3; y += 2)
        for (int x = -3; x <= 3; x += 2)
        {
            vec3 color = texture(pixels, at + vec2(x, y) * texelSize).rgb;
            float brightness = mix(dot(color, vec3(0.299, 0.587, 0.114)), max(color.r, max(color.g, color.b)), 0.7);
            sum += color * smoothstep(_BloomParameters.z, _BloomParameters.z + 0.1, brightness);
        }
    return vec4(sum / 16.0, 0.0);
}

vec3 withBloom(vec3 color)
{
    vec3 glow = texture(_Bloom, vertexUv).rgb * mix(vec3(1.0), _BloomColor.rgb, _BloomParameters.y) * _BloomParameters.w;
    return color + glow * (1.0 - color);
}

// The corners sink into plum, never into black.
vec4 withVignette(vec3 color)
{
    color = (color - _VignetteCoeffs) * (1.0 + _VignetteParameters.z) + _VignetteCoeffs;
    float amount = smoothstep(_VignetteParameters.x, 0.78 + _VignetteParameters.w, distance(vertexUv, _VignetteCenter));
    return vec4(color * mix(vec3(1.0), vec3(0.26, 0.16, 0.34), min(amount * _VignetteParameters.y, 1.0)), 1.0);
}

vec4 blurAlong(vec4 texel, vec2 direction)
{
    vec2 reach = direction / _DOFTuning.xy;
    return texel * 0.5 + (texture(pixels, vertexUv + reach) + texture(pixels, vertexUv - reach)) * 0.25;
}

// Only the background is blurred, and not the first third behind the focus, where the fight still is.
float blurAmount()
{
    float depth = texture(_CameraDepthTexture, vertexUv).r;
    float share = _ClipPlanes.x / (_ClipPlanes.y - depth * (_ClipPlanes.y - _ClipPlanes.x));
    return smoothstep(0.33, 1.0, (share - _DOFTuning.z) / max(_DOFTuning.w - _DOFTuning.z, 0.00001));
}

#picture bloomBlur
vec4 paint(vec4 texel, vec4 tint, vec2 place)
{
    vec3 far = averageCorners(vertexUv, texelSize * _BloomParameters.x * 0.15).rgb;
    return vec4((texel.rgb * _BloomTuning.x + far * _BloomTuning.y) / max(_BloomTuning.x + _BloomTuning.y, 0.001), 0.0);
}

#picture bloomDownsample
vec4 paint(vec4 texel, vec4 tint, vec2 place) { return brightParts(vertexUv, texel.a); }

#picture vignette
vec4 paint(vec4 texel, vec4 tint, vec2 place) { return withVignette(texel.rgb); }

#picture bloom
vec4 paint(vec4 texel, vec4 tint, vec2 place) { return withVignette(withBloom(texel.rgb)); }

#picture distortion
vec4 paint(vec4 texel, vec4 tint, vec2 place) { return withVignette(withBloom(texture(pixels, distorted()).rgb)); }

#picture bloomDownsampleDistorted
vec4 paint(vec4 texel, vec4 tint, vec2 place) { return brightParts(distorted(), texel.a); }

#picture downsample
vec4 paint(vec4 texel, vec4 tint, vec2 place) { return averageCorners(vertexUv, texelSize * 0.75); }

#picture copy
vec4 paint(vec4 texel, vec4 tint, vec2 place) { return texel; }

#picture blurAcross
vec4 paint(vec4 texel, vec4 tint, vec2 place) { return blurAlong(texel, vec2(1.0, 0.0)); }

#picture blurDown
vec4 paint(vec4 texel, vec4 tint, vec2 place) { return blurAlong(texel, vec2(0.0, 1.0)); }

#picture depthOfField
vec4 paint(vec4 texel, vec4 tint, vec2 place)
{
    vec2 at = distorted();
    return withVignette(withBloom(mix(texture(pixels, at).rgb, texture(_DOFTex, at).rgb, blurAmount())));
}

#picture depthOfFieldDebug
vec4 paint(vec4 texel, vec4 tint, vec2 place) { return vec4(mix(texel.rgb, vec3(1.0, 0.0, 0.0), blurAmount()), 1.0); }
