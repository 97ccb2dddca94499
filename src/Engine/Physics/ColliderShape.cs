/*
 * Selects which dimensions of a Collider apply; Box is the default.
 */
namespace Engine;

public enum ColliderShape
{
    Box, Sphere, Capsule,
}
