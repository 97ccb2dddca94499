/*
 * Shows bare text with a Label on the widget's own object.
 */
namespace Engine;

internal sealed class DevLabel : DevText
{
    public DevLabel(SceneObject parent) : base(parent) => Label = Object.Add<Label>();

    protected override Label Label { get; }
}
