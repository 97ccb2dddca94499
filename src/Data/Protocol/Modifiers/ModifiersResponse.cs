using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class ModifiersResponse
{
    /// <summary>The modifiers that apply to everyone.</summary>
    public List<ModifierEvent> Modifiers { get; set; } = [];

    public List<UserModifier> UserModifiers { get; set; } = [];
}
