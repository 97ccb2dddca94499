using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The boosts that are active for the player.</summary>
public sealed class ModifiersManager
{
    public List<IModifier> Modifiers { get; } = [];

    public void GetModifiers(Action callback) => callback();
}
