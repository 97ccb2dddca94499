namespace Engine;

/// <summary>Which sides of a mesh are left out.</summary>
internal enum Culling
{
    Back, Front, None,
}
