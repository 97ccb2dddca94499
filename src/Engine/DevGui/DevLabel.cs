namespace Engine;

internal sealed class DevLabel : DevText
{
    public DevLabel(SceneObject parent) : base(parent) => Words = MakeWords(Object);

    protected override Label Words { get; }
}
