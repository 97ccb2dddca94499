/// <summary>
/// Attaches a message id to a class, readable through reflection.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FXEventMessageAttribute(string id) : Attribute
{
    public string MessageId => id;
}
