namespace Engine;

internal sealed class DevLabel : DevText
{
    public DevLabel(SceneObject parent) : base(parent) => Label = MakeLabel(Object);

    protected override Label Label { get; }
}
