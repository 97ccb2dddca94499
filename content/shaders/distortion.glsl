// Draws offsets for the distortion pass, as normals: red and green at one half move nothing.
uniform float _Age;                                 // seconds since the source was enabled
uniform float _Strength = 1.0;
uniform float _WaveSeconds = 0.0;                   // the life of one expanding ring; 0 is the endless haze over a fire

#pass offsets cull=none blend=alpha depth=none
#vertex
out vec2 corner;

void main()
{
    mat3x4 place = findPlace();
    vec3 right = normalize(cross(vec3(0.0, 1.0, 0.0), ahead));
    float radius = length(vec4(1.0, 0.0, 0.0, 0.0) * place);
    corner = uv;
    gl_Position = toClip * vec4(vec4(0.0, 0.0, 0.0, 1.0) * place + (right * uv.x + cross(ahead, right) * uv.y) * radius, 1.0);
}

#fragment
in vec2 corner;
out vec4 result;

void main()
{
    float reach = length(corner);
    vec2 offset = vec2(sin(corner.y * 11.0 - _Age * 7.0), cos(corner.x * 9.0 + _Age * 4.0));
    float amount = smoothstep(1.0, 0.2, reach);
    if (_WaveSeconds > 0.0)
    {
        float progress = min(_Age / _WaveSeconds, 1.0);
        offset = corner / max(reach, 0.001);
        amount = smoothstep(0.2, 0.0, abs(reach - sqrt(progress) * 0.8)) * (1.0 - progress);
    }
    result = vec4(0.5 + 0.5 * offset, 1.0, 1.0) * amount * _Strength;
}
