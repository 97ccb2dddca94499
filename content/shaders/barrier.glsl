// A translucent wall with diagonal stripes that fades out toward its top and its ends. A band on the ground shows it where
// it is seen edge-on.
#pass wall cull=none blend=alpha depth=test

#vertex
out vec3 local;
out vec3 world;

void main()
{
    local = position;
    world = vec4(position, 1.0) * findPlace();
    gl_Position = toClip * vec4(world, 1.0);
}

#fragment
uniform float _Alpha;
in vec3 local;
in vec3 world;
out vec4 result;

void main()
{
    // Only the band lies beside the wall's plane. It needs more strength, or it is lost on pale stone.
    float weakest = abs(local.z) > 0.01 ? 0.65 : 0.5;
    float stripe = step(0.5, fract((world.x + world.z * 0.6 + world.y) * 1.2));
    float alpha = _Alpha * mix(weakest, 0.9, stripe) * (1.0 - local.y / 1.6) * (1.0 - smoothstep(0.42, 0.5, abs(local.x)))
        * (1.0 - smoothstep(0.25, 0.45, abs(local.z)));
    result = vec4(vec3(1.0, 0.78, 0.36) * alpha, alpha);
}
