// Particle effects: unlit, double-sided and drawn in order.
#pass shapes cull=none blend=alpha depth=test

#vertex
out vec4 paint;

void main()
{
    paint = vec4(color.rgb * color.a, color.a);
    gl_Position = toClip * vec4(vec4(position, 1.0) * findPlace(), 1.0);
}

#fragment
in vec4 paint;
out vec4 result;

void main()
{
    result = paint;
}
