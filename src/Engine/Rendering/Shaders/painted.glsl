// Painted wood: flat facets with three light levels, and an outline around figures.
uniform vec4 tint = vec4(1.0, 1.0, 1.0, 0.0);       // mixed in by its alpha
uniform vec4 coat = vec4(1.0, 1.0, 1.0, 0.0);       // a second tint from effects; not on the outline
uniform float erode = 0.0;                          // the fraction of facets dissolved
uniform float figureTop = 2.0;                      // the figure's top, which dissolves last

uniform vec3 light;                                 // towards the directional light
uniform vec4 lit = vec4(1.0, 0.902, 0.690, 0.26);   // mixed into what faces it
uniform vec4 shade = vec4(0.353, 0.227, 0.431, 0.42);
uniform vec4 rim = vec4(1.0, 0.886, 0.627, 0.0);    // on facets that turn away from the eye
uniform vec4 fog = vec4(0.910, 0.722, 0.565, 0.0);  // alpha is the max density
uniform vec2 fogRange = vec2(20.0, 60.0);           // from where it begins to where it is full

uniform vec4 inkColor = vec4(0.165, 0.086, 0.125, 1.0);
uniform float inkWidth = 2.0;                       // pixels, at a window of 720 lines; close figures have bolder outlines

uniform int Lamps = 0;                              // up to four point lights: position and range, colour and intensity
uniform vec4 lamp0; uniform vec4 lampColor0;
uniform vec4 lamp1; uniform vec4 lampColor1;
uniform vec4 lamp2; uniform vec4 lampColor2;
uniform vec4 lamp3; uniform vec4 lampColor3;

uniform int Shadowed = 0;
uniform sampler2D shadowMap;
uniform mat4 toShadow;                              // from the world to the shadow map, each axis from 0 to 1

uniform int Lightmapped = 0;
uniform sampler2D lightmap;
uniform vec4 lightmapPlace = vec4(1.0, 1.0, 0.0, 0.0);

#ifdef VERTEX
flat out vec3 paint;
flat out vec3 paintInShade;
flat out float dust;
out vec3 spot;
out vec2 place;
out float mist;

// The dissolve: facet by facet, starting near the ground.
float findDust()
{
    float chance = fract(sin(dot(position, vec3(12.99, 78.23, 37.72))) * 43758.55);
    return clamp(mix(position.y / figureTop, chance, 0.4), 0.0, 1.0);
}

vec3 inShade(vec3 looks) { return mix(looks, looks * shade.rgb, shade.a); }

float findMist(vec2 range, float density)
{
    return clamp((dot(spot - eye, ahead) - range.x) / max(range.y - range.x, 0.001), 0.0, 1.0) * density;
}

// Returns the normal in world space.
vec3 placeVertex()
{
    mat3x4 toSpot = findPlace();
    spot = vec4(position, 1.0) * toSpot;
    gl_Position = toClip * vec4(spot, 1.0);
    return normalize(vec4(normal, 0.0) * toSpot);
}

void shadeFacet(vec3 looks, vec3 outwards, vec3 towardsLight, vec4 lightColor)
{
    float sun = dot(outwards, towardsLight);
    paintInShade = inShade(looks);
    paint = sun > 0.78 ? mix(looks, lightColor.rgb, clamp(lightColor.a, 0.0, 1.0)) : sun > 0.18 ? looks : paintInShade;
}

void finishFacet(vec3 looks, vec3 outwards, bool glows)
{
    if (rim.a > 0.0 && dot(outwards, normalize(eye - spot)) < 0.35)
        paint = mix(paint, rim.rgb, rim.a);
    if (glows)
        paint = paintInShade = looks;
    paint = mix(paint, tint.rgb, tint.a);
    paint = mix(paint, coat.rgb, coat.a);
    paintInShade = mix(mix(paintInShade, tint.rgb, tint.a), coat.rgb, coat.a);
    dust = findDust();
    place = uv * lightmapPlace.xy + lightmapPlace.zw;
    mist = findMist(fogRange, fog.a);
}

void paintFacet()
{
    vec3 outwards = placeVertex();
    shadeFacet(color.rgb, outwards, light, lit);
    finishFacet(color.rgb, outwards, glow > 0.5);
}

void drawInk()
{
    if (ink == vec3(0.0))
    {
        gl_Position = vec4(0.0, 0.0, 2.0, 1.0);     // outside the clip volume: no outline here
        return;
    }
    mat3x4 toSpot = findPlace();
    spot = vec4(position, 1.0) * toSpot;
    vec3 outwards = vec4(ink, 0.0) * toSpot;
    // Extrude only sideways, for an even line width, and slightly back, so that the outline doesn't cut through nearby
    // surfaces.
    outwards = normalize(outwards - ahead * dot(outwards, ahead) + vec3(0.0, 0.00001, 0.0));
    float perPixel = pixel * dot(spot - eye, ahead);
    // One metre is about 90 pixels in a battle, and three times as many on the stages of the menus.
    float closeness = 1.0 / (90.0 * max(perPixel, 0.0001));
    float boldness = clamp(sqrt(closeness * sqrt(closeness)), 1.0, 2.2);
    spot += outwards * (inkWidth * boldness * perPixel) + ahead * 0.01;
    dust = findDust();
    gl_Position = toClip * vec4(spot, 1.0);
}
#else
flat in vec3 paint;
flat in vec3 paintInShade;
flat in float dust;
in vec3 spot;
in vec2 place;
in float mist;
out vec4 result;

vec3 lampLight(vec4 lamp, vec4 lampColor)
{
    float near = clamp(1.0 - distance(spot, lamp.xyz) / lamp.w, 0.0, 1.0);
    // Quantized, like the directional light.
    return lampColor.rgb * lampColor.a * floor(near * 3.0 + 0.5) / 6.0;
}

void paintPlain() { result = vec4(mix(paint, fog.rgb, mist), 1.0); }

bool isInShadow()
{
    vec3 at = (toShadow * vec4(spot, 1.0)).xyz;
    return Shadowed != 0 && at.x > 0.0 && at.x < 1.0 && at.y > 0.0 && at.y < 1.0 && texture(shadowMap, at.xy).r < min(at.z, 1.0);
}

vec3 baked(vec3 looks) { return Lightmapped != 0 ? looks * texture(lightmap, place).rgb : looks; }

void paintLit()
{
    vec3 looks = baked(isInShadow() ? paintInShade : paint);
    if (Lamps > 0)
    {
        vec3 lamps = lampLight(lamp0, lampColor0);
        if (Lamps > 1) lamps += lampLight(lamp1, lampColor1);
        if (Lamps > 2) lamps += lampLight(lamp2, lampColor2);
        if (Lamps > 3) lamps += lampLight(lamp3, lampColor3);
        looks += looks * lamps;
    }
    result = vec4(mix(looks, fog.rgb, mist), 1.0);
}

void paintInk() { result = vec4(mix(inkColor.rgb, tint.rgb, tint.a), 1.0); }

void crumble()
{
    if (dust < erode)
        discard;
}
#endif

// Software renderers execute every branch for every pixel, so rare features get their own pass.
#pass surface unless=erode,Lamps,Shadowed,Lightmapped
#vertex
void main() { paintFacet(); }
#fragment
void main() { paintPlain(); }

#pass litSurface any=Lamps,Shadowed,Lightmapped unless=erode
#vertex
void main() { paintFacet(); }
#fragment
void main() { paintLit(); }

#pass erodedSurface when=erode cull=none
#vertex
void main() { paintFacet(); }
#fragment
void main() { crumble(); paintLit(); }

#pass ink when=Inked unless=erode cull=front
#vertex
void main() { drawInk(); }
#fragment
void main() { paintInk(); }

#pass erodedInk when=Inked,erode cull=front
#vertex
void main() { drawInk(); }
#fragment
void main() { crumble(); paintInk(); }
