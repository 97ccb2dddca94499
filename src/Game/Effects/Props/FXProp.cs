using Engine;

/// <summary>Marks an object that an effect has left in the world.</summary>
public sealed class FXProp : Component
{
    public string propId = "";
}
