// Writes only depth, for shadow maps.
#pass distance cull=none
#vertex
void main() { gl_Position = toClip * vec4(vec4(position, 1.0) * findPlace(), 1.0); }
#fragment
void main() { }
