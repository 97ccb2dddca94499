namespace Engine;

/// <summary>Which faces are culled.</summary>
internal enum Culling
{
    Back, Front, None,
}
