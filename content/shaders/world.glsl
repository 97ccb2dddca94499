// Figures and scenery: the engine's painted look, lit by the render globals in force. Figures are the inked materials.
// Most light is computed once per facet, which suits the style and costs a software renderer little.
#include painted

uniform int RENDER_GLOBALS_ON = 0;
uniform int Inked = 0;
uniform int InCanvas = 0;

// Set by the render profile.
uniform int CHR_REFLECTION_OFF = 0; uniform int CHR_FRESNEL_OFF = 0; uniform int CHR_SPECULAR_OFF = 0; uniform int CHR_NORMALMAP_OFF = 0;
uniform int ENV_NORMALMAP_OFF = 0; uniform int ENV_SPECULAR_OFF = 0;
uniform int SHADOWS_SCREEN_ON = 0;

// Constants, so that they cost the game nothing. ShaderSwitchingController makes them uniforms, for developers to switch.
const int EMISSIVE_ON = 1; const int LIGHTWRAP_ON = 1; const int DIFFUSE_ON = 1; const int SPECULAR_ON = 1; const int NORMALMAP_ON = 1;

// Directions point towards the light. A colour's alpha is its strength, and negative while the light is off.
uniform vec3 _CharacterLight1DiffuseDirection; uniform vec4 _CharacterLight1DiffuseColor;
uniform vec3 _CharacterLight1SpecularDirection; uniform vec4 _CharacterLight1SpecularColor;
uniform vec3 _CharacterLight2DiffuseDirection; uniform vec4 _CharacterLight2DiffuseColor;
uniform vec3 _EnvironmentLightDiffuseDirection; uniform vec4 _EnvironmentLightDiffuseColor;
uniform vec3 _EnvironmentLightSpecularDirection; uniform vec4 _EnvironmentLightSpecularColor;
uniform vec3 _EnvironmentLightDiffuseDirectionFill; uniform vec4 _EnvironmentLightDiffuseFillColor;
uniform vec3 _UILightDiffuseDirection; uniform vec4 _UILightDiffuseColor;
uniform vec3 _UILightSpecularDirection; uniform vec4 _UILightSpecularColor;

uniform mat4 _PointLightPositions0; uniform mat4 _PointLightColors0; uniform vec4 _PointLightIntensities0; uniform vec4 _PointLightMultipliers0;
uniform mat4 _PointLightPositions1; uniform mat4 _PointLightColors1; uniform vec4 _PointLightIntensities1; uniform vec4 _PointLightMultipliers1;
uniform mat4 _PointLightPositions2; uniform mat4 _PointLightColors2; uniform vec4 _PointLightIntensities2; uniform vec4 _PointLightMultipliers2;
uniform mat4 _PointLightPositions3; uniform mat4 _PointLightColors3; uniform vec4 _PointLightIntensities3; uniform vec4 _PointLightMultipliers3;
uniform vec2 _PointLightRange;                      // the first slot of an effect's light, and the end of all that shine
uniform int EFFECT_LIGHTS_ON = 0;

uniform vec4 _CheapFresnelColor; uniform float _CheapFresnelIntensity; uniform float _CheapFresnelPower;
uniform float _LightProbesMultiplier = 1.0; uniform float _LightProbesDesat; uniform vec4 _LightProbesDesatColor;
uniform float _PlayerCharacterBoost = 1.0;
uniform vec4 _GlobalVertexLight; uniform vec4 _UIVertexLight;
uniform vec4 _FogColor; uniform vec4 _FogParameters;
uniform vec4 _ShadowParameters;

uniform float _Team = -1.0;                         // set on the characters of a battle
uniform mat4 _TeamHueShiftRedVectors; uniform mat4 _TeamHueShiftGreenVectors; uniform mat4 _TeamHueShiftBlueVectors;

// A material's colour shift. HueShiftProcessor turns the first three into the vectors.
uniform float _Hue; uniform float _Saturation; uniform float _Value;
uniform vec4 _HueShiftRed = vec4(1.0, 0.0, 0.0, 0.0);
uniform vec4 _HueShiftGreen = vec4(0.0, 1.0, 0.0, 0.0);
uniform vec4 _HueShiftBlue = vec4(0.0, 0.0, 1.0, 0.0);

uniform float _ErosionSear; uniform float _ErosionMul;  // how far ahead of the dissolve facets glow, and how strongly
uniform vec4 _ErosionOneSearColor; uniform vec4 _ErosionTwoSearColor;

uniform float _MasterAlpha = 1.0;
uniform float _Reflectivity = 0.0;                  // of the level ground in this material
uniform sampler2D _ReflectionTexBrask; uniform mat4 _ReflectionMatrix;

bool usesSceneFog() { return RENDER_GLOBALS_ON != 0 && Inked == 0 && InCanvas == 0; }

// The light of four slots at a point. Without a normal it falls off in three steps, like the painted pools of lamps.
vec3 sumPointLights(mat4 positions, mat4 colors, vec4 intensities, vec4 inverseRanges, vec4 slots, float firstSlot, vec3 at, vec3 outwards)
{
    mat4 rows = transpose(positions);
    vec4 x = rows[0] - at.x, y = rows[1] - at.y, z = rows[2] - at.z;
    vec4 distances = sqrt(x * x + y * y + z * z) + 0.001;
    vec4 nearness = clamp(1.0 - distances * inverseRanges, 0.0, 1.0) * sign(inverseRanges) * step(firstSlot, slots);
    vec4 facing = (x * outwards.x + y * outwards.y + z * outwards.z) / distances;
    vec4 amounts = outwards == vec3(0.0) ? floor(nearness * 3.0 + 0.5) / 5.0 : nearness * clamp(facing * 0.7 + 0.5, 0.0, 1.0);
    return (colors * (amounts * intensities)).rgb;
}

vec3 pointLight(float firstSlot, vec3 at, vec3 outwards)
{
    const vec4 slots = vec4(0.0, 1.0, 2.0, 3.0);
    vec3 sum = vec3(0.0);
    if (firstSlot < 4.0)
        sum += sumPointLights(_PointLightPositions0, _PointLightColors0, _PointLightIntensities0, _PointLightMultipliers0, slots, firstSlot, at, outwards);
    if (_PointLightRange.y > 4.0)
        sum += sumPointLights(_PointLightPositions1, _PointLightColors1, _PointLightIntensities1, _PointLightMultipliers1, slots + 4.0, firstSlot, at, outwards);
    if (_PointLightRange.y > 8.0)
        sum += sumPointLights(_PointLightPositions2, _PointLightColors2, _PointLightIntensities2, _PointLightMultipliers2, slots + 8.0, firstSlot, at, outwards);
    if (_PointLightRange.y > 12.0)
        sum += sumPointLights(_PointLightPositions3, _PointLightColors3, _PointLightIntensities3, _PointLightMultipliers3, slots + 12.0, firstSlot, at, outwards);
    return sum;
}

#ifdef VERTEX
vec3 shiftHue(vec3 looks, vec4 red, vec4 green, vec4 blue) { return vec3(dot(red.rgb, looks), dot(green.rgb, looks), dot(blue.rgb, looks)); }

vec3 addLight(vec3 looks, vec4 lightColor, bool reaches) { return reaches ? mix(looks, lightColor.rgb, clamp(lightColor.a, 0.0, 1.0)) : looks; }

// Light wrap is what reaches the facets that the light only grazes.
void lightFacet(vec3 looks, vec3 outwards, vec3 towardsLight, vec4 lightColor)
{
    shadeFacet(looks, outwards, towardsLight, lightColor);
    if (DIFFUSE_ON == 0 || (LIGHTWRAP_ON == 0 && dot(outwards, towardsLight) < 0.6))
        paint = paintInShade;
}

bool glints(vec3 outwards, vec3 towards) { return SPECULAR_ON != 0 && dot(outwards, normalize(towards + normalize(eye - spot))) > 0.985; }

void lightFigure(vec3 looks, vec3 outwards)
{
    int team = int(_Team);
    if (team >= 0)
        looks = shiftHue(looks, _TeamHueShiftRedVectors[team], _TeamHueShiftGreenVectors[team], _TeamHueShiftBlueVectors[team]);
    looks = mix(looks, dot(looks, vec3(0.299, 0.587, 0.114)) * _LightProbesDesatColor.rgb, _LightProbesDesat);
    looks *= _LightProbesMultiplier * (team == 0 ? _PlayerCharacterBoost : 1.0);
    lightFacet(looks, outwards, _CharacterLight1DiffuseDirection, _CharacterLight1DiffuseColor);
    paint = addLight(paint, _CharacterLight2DiffuseColor, CHR_REFLECTION_OFF == 0 && dot(outwards, _CharacterLight2DiffuseDirection) > 0.45);
    paint = addLight(paint, _CharacterLight1SpecularColor, CHR_SPECULAR_OFF == 0 && glints(outwards, _CharacterLight1SpecularDirection));
    float edge = pow(1.0 - clamp(dot(outwards, normalize(eye - spot)), 0.0, 1.0), _CheapFresnelPower);
    paint = addLight(paint, _CheapFresnelColor * vec4(1.0, 1.0, 1.0, _CheapFresnelIntensity), CHR_FRESNEL_OFF == 0 && edge > 0.5 && outwards.y > 0.0);
    if (CHR_NORMALMAP_OFF == 0 && NORMALMAP_ON != 0)
        paint += (looks + 0.15) * pointLight(0.0, spot, outwards);
}

void lightScenery(vec3 looks, vec3 outwards)
{
    lightFacet(looks, outwards, _EnvironmentLightDiffuseDirection, _EnvironmentLightDiffuseColor);
    // Level faces are left out: the ground has its light painted on.
    bool isUpright = outwards.y < 0.9;
    paint = addLight(paint, _EnvironmentLightDiffuseFillColor, ENV_NORMALMAP_OFF == 0 && NORMALMAP_ON != 0 && isUpright && dot(outwards, _EnvironmentLightDiffuseDirectionFill) > 0.45);
    paint = addLight(paint, _EnvironmentLightSpecularColor, ENV_SPECULAR_OFF == 0 && isUpright && glints(outwards, _EnvironmentLightSpecularDirection));
}

void lightInCanvas(vec3 looks, vec3 outwards)
{
    lightFacet(looks, outwards, _UILightDiffuseDirection, _UILightDiffuseColor);
    paint = addLight(paint, _UILightSpecularColor, CHR_SPECULAR_OFF == 0 && glints(outwards, _UILightSpecularDirection));
}

void paintWorld()
{
    vec3 outwards = placeVertex();
    vec3 looks = shiftHue(color.rgb, _HueShiftRed, _HueShiftGreen, _HueShiftBlue);
    if (RENDER_GLOBALS_ON == 0)
        lightFacet(looks, outwards, light, lit);
    else if (InCanvas != 0)
        lightInCanvas(looks, outwards);
    else if (Inked != 0)
        lightFigure(looks, outwards);
    else
        lightScenery(looks, outwards);

    if (RENDER_GLOBALS_ON != 0)
    {
        vec3 added = (InCanvas != 0 ? _UIVertexLight : _GlobalVertexLight).rgb;
        paint += added;
        paintInShade += added;
    }
    finishFacet(looks, outwards, EMISSIVE_ON != 0 && glow > 0.5);
    if (usesSceneFog())
        mist = findMist(_FogParameters.xy, _FogColor.a) * clamp((_FogParameters.z - spot.y) / (_FogParameters.z - _FogParameters.w), 0.0, 1.0);
}

// Facets glow in the affinity's two colours just before they dissolve.
void sear()
{
    float lead = dust - erode;
    if (lead < _ErosionSear && _ErosionOneSearColor.a > 0.0)
        paint = mix(paint, (lead < _ErosionSear * 0.4 ? _ErosionTwoSearColor : _ErosionOneSearColor).rgb, _ErosionMul);
}
#else
vec4 fogged(vec3 looks) { return vec4(mix(looks, usesSceneFog() ? _FogColor.rgb : fog.rgb, mist), 1.0); }

// Figures cast shadows but take none, and point lights reach them per facet.
vec3 shadowed()
{
    bool isDark = Inked == 0 && SHADOWS_SCREEN_ON != 0 && isInShadow();
    return baked(isDark ? mix(paint, paint * shade.rgb, shade.a * _ShadowParameters.x * 2.0) : paint);
}

vec3 litByEffects(vec3 looks) { return looks + looks * pointLight(_PointLightRange.x, spot, vec3(0.0)); }
#endif

// Software renderers execute every branch for every pixel, so each costly feature has its own pass.
#pass figure when=Inked unless=erode,MASTER_ALPHA_ON
#vertex
void main() { paintWorld(); }
#fragment
void main() { result = fogged(paint); }

#pass scenery unless=Inked,erode,MASTER_ALPHA_ON,Shadowed,Lightmapped,EFFECT_LIGHTS_ON
#vertex
void main() { paintWorld(); }
#fragment
void main() { result = fogged(paint); }

#pass shadowedScenery any=Shadowed,Lightmapped unless=Inked,erode,MASTER_ALPHA_ON,EFFECT_LIGHTS_ON
#vertex
void main() { paintWorld(); }
#fragment
void main() { result = fogged(shadowed()); }

#pass litScenery when=EFFECT_LIGHTS_ON unless=Inked,erode,MASTER_ALPHA_ON
#vertex
void main() { paintWorld(); }
#fragment
void main() { result = fogged(litByEffects(shadowed())); }

#pass reflection when=_Reflectivity,PLANAR_REFLECTION_ON unless=ENV_REFLECTION_OFF blend=alpha depth=test
#vertex
void main() { paintWorld(); }
#fragment
void main()
{
    vec4 clip = _ReflectionMatrix * vec4(spot, 1.0);
    result = texture(_ReflectionTexBrask, clip.xy / clip.w * vec2(0.5, -0.5) + 0.5) * _Reflectivity * step(abs(spot.y), 0.1);
}

// The first pass writes only depth, so that the second shows just the nearest faces.
#pass fadedDepth when=MASTER_ALPHA_ON blend=alpha
#vertex
void main() { paintWorld(); }
#fragment
void main() { result = vec4(0.0); }

#pass faded when=MASTER_ALPHA_ON blend=alpha depth=test
#vertex
void main() { paintWorld(); }
#fragment
void main() { result = fogged(paint) * _MasterAlpha; }

#pass eroded when=erode unless=MASTER_ALPHA_ON cull=none
#vertex
void main() { paintWorld(); sear(); }
#fragment
void main() { crumble(); result = fogged(paint); }

#pass ink when=Inked unless=erode,MASTER_ALPHA_ON cull=front
#vertex
void main() { drawInk(); }
#fragment
void main() { paintInk(); }

#pass erodedInk when=Inked,erode cull=front
#vertex
void main() { drawInk(); }
#fragment
void main() { crumble(); paintInk(); }
