// Characters as the ground mirrors them: flat colours that fade with the height above it.
#include painted

// A mirror turns faces inside out, so neither side is culled.
#pass mirrored cull=none
#vertex
void main() { paintFacet(); }
#fragment
void main()
{
    crumble();
    result = vec4(paintInShade, 1.0) * clamp(1.0 - spot.y / 2.6, 0.0, 1.0);
}
