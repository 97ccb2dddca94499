/// <summary>Names the kind of track that an event belongs on.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FXEventAttribute(Type trackClass) : Attribute
{
    public Type FXTrackRequired => trackClass;
}
