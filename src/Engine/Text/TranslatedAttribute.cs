namespace Engine;

/// <summary>Marks a stored text, or list of texts, for which templates give translation keys. The content test checks them.</summary>
/// <param name="keyMember">The member that receives the template's value instead of the marked one.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class TranslatedAttribute(string? keyMember = null) : Attribute
{
    public string? KeyMember => keyMember;
}
