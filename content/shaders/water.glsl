// Glints on water: flat lozenges that swell, drift with the wind and vanish.
uniform float _Time;
uniform float _Speed = 0.2;                         // lives of a glint per second
uniform vec4 _Color = vec4(1.0, 0.96, 0.87, 0.3);
uniform vec3 _WindDirection;
uniform int ENV_VERTEX_ANIMATION_OFF = 0;

#pass glints cull=none blend=alpha depth=test
#vertex
void main()
{
    float life = fract(glow + (ENV_VERTEX_ANIMATION_OFF != 0 ? 0.0 : _Time * _Speed));
    vec2 corner = uv * vec2(0.3 + 0.35 * fract(glow * 17.0), 0.07) * sin(life * 3.1416);
    vec3 spot = vec4(position, 1.0) * findPlace();
    spot.xz += corner - _WindDirection.xz * (life - 0.5);
    gl_Position = toClip * vec4(spot, 1.0);
}

#fragment
out vec4 result;
void main() { result = vec4(_Color.rgb * _Color.a, _Color.a); }
