// Prepended to every 3D shader. Flat-shaded faces take their attributes from a triangle's last vertex.
uniform mat4 toClip;      // world to clip space
uniform vec3 eye;         // the camera's position
uniform vec3 ahead;       // the camera's forward direction
uniform float pixel;      // the size of a pixel at distance 1

#ifdef VERTEX
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec3 ink;
layout(location = 3) in vec4 color;
layout(location = 4) in vec2 uv;
layout(location = 5) in float glow;
layout(location = 6) in vec4 joints;
layout(location = 7) in vec4 weights;

uniform mat4 toWorld;
uniform int skinned;
uniform vec4 jointRows[144];

// The mesh-to-world transform as three rows: the object's, or the blend of its joints.
mat3x4 findPlace()
{
    if (skinned == 0)
    {
        mat4 rows = transpose(toWorld);
        return mat3x4(rows[0], rows[1], rows[2]);
    }
    mat3x4 place = mat3x4(0.0);
    for (int i = 0; i < 4; i++)
    {
        int row = int(joints[i]) * 3;
        place += mat3x4(jointRows[row], jointRows[row + 1], jointRows[row + 2]) * weights[i];
    }
    return place;
}
#endif
