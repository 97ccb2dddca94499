// Blob shadows on the ground.
uniform vec4 shadowColor = vec4(0.165, 0.086, 0.125, 0.3);

#pass shadow blend=alpha depth=test
#vertex
void main()
{
    vec3 spot = vec4(position, 1.0) * findPlace();
    // Moving towards the camera keeps the screen position but avoids z-fighting with the ground.
    gl_Position = toClip * vec4(spot + normalize(eye - spot) * 0.05, 1.0);
}

#fragment
out vec4 result;
void main() { result = vec4(shadowColor.rgb * shadowColor.a, shadowColor.a); }
