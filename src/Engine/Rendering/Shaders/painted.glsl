// Painted wood in low sun: flat facets in three steps of light, with ink round the figures.
uniform vec4 tint = vec4(1.0, 1.0, 1.0, 0.0);       // mixed in as far as it is opaque
uniform float erode = 0.0;                          // 1 has eaten it all

#pass surface
uniform vec3 light = vec3(0.0, 0.0, 0.0);           // towards the one light
uniform vec3 cameraLight;                           // where it comes from when nobody says so
uniform vec4 lit = vec4(1.0, 0.902, 0.690, 0.26);
uniform vec4 shade = vec4(0.353, 0.227, 0.431, 0.42);
uniform vec4 fog = vec4(0.910, 0.722, 0.565, 0.0);  // as opaque as it gets
uniform vec2 fogRange = vec2(20.0, 60.0);           // from where it begins to where it is full

#vertex
flat out vec4 paint;
out float mist;

void main()
{
    mat3x4 place = findPlace();
    vec3 world = vec4(position, 1.0) * place;
    vec3 outwards = normalize(vec4(normal, 0.0) * place);
    float sun = dot(outwards, light == vec3(0.0) ? cameraLight : light);
    vec3 looks = color.rgb;
    if (glow < 0.5)
        looks = sun > 0.78 ? mix(looks, lit.rgb, lit.a) : sun > 0.18 ? looks : mix(looks, looks * shade.rgb, shade.a);
    paint = vec4(mix(looks, tint.rgb, tint.a), color.a);
    mist = clamp((dot(world - eye, ahead) - fogRange.x) / (fogRange.y - fogRange.x), 0.0, 1.0) * fog.a;
    gl_Position = toClip * vec4(world, 1.0);
}

#fragment
flat in vec4 paint;
in float mist;
out vec4 result;

void main()
{
    result = vec4(mix(paint.rgb, fog.rgb, mist), 1.0);
}

#pass ink cull=front when=Inked
uniform vec4 inkColor = vec4(0.165, 0.086, 0.125, 1.0);
uniform float inkWidth = 2.0;                       // pixels

#vertex
void main()
{
    if (ink == vec3(0.0))
    {
        gl_Position = vec4(0.0, 0.0, 2.0, 1.0);     // outside of the picture: no ink here
        return;
    }
    mat3x4 place = findPlace();
    vec3 world = vec4(position, 1.0) * place;
    vec3 outwards = vec4(ink, 0.0) * place;
    // Sideways only, so that the line is as wide everywhere; and a little back, where it can't pierce what lies close over it.
    outwards = normalize(outwards - ahead * dot(outwards, ahead) + vec3(0.0, 0.00001, 0.0));
    world += outwards * (inkWidth * pixel * dot(world - eye, ahead)) + ahead * 0.01;
    gl_Position = toClip * vec4(world, 1.0);
}

#fragment
out vec4 result;

void main()
{
    result = vec4(mix(inkColor.rgb, tint.rgb, tint.a), 1.0);
}
