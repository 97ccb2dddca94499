// A skill's area on the ground: a translucent fill that grows denser outwards, a bright edge and an ink line around it.
#pass area cull=none blend=alpha depth=test

#vertex
out vec2 ground;

void main()
{
    ground = position.xz;
    gl_Position = toClip * vec4(vec4(position, 1.0) * findPlace(), 1.0);
}

#fragment
uniform vec4 aimColor;
uniform vec3 aimShape; // kind (0 disc, 1 cone, 2 line, 3 ring), length, half width
in vec2 ground;
out vec4 result;

void main()
{
    bool isLine = aimShape.x == 2.0;
    float reach = isLine ? ground.y : length(ground);

    // The distance to the outline, positive inside.
    float depth = aimShape.y - reach;
    if (aimShape.x == 1.0)
        depth = min(depth, (ground.y - abs(ground.x)) * 0.70711);
    if (isLine)
        depth = min(min(depth, ground.y), aimShape.z - abs(ground.x));

    float soft = fwidth(depth);
    float pastInk = smoothstep(0.04, 0.04 + soft, depth);
    float pastEdge = smoothstep(0.13, 0.13 + soft, depth);
    float fill = aimShape.x == 3.0 ? 0.0 : mix(0.2, 0.48, reach / aimShape.y);
    vec3 color = mix(vec3(0.165, 0.086, 0.125), mix(mix(aimColor.rgb, vec3(1.0, 0.96, 0.87), 0.35), aimColor.rgb, pastEdge), pastInk);
    float alpha = aimColor.a * smoothstep(0.0, soft, depth) * mix(aimShape.x == 3.0 ? 0.5 : 0.95, fill, pastEdge);
    result = vec4(color * alpha, alpha);
}
