using System.Numerics;

namespace Engine;

/// <summary>Shows a mix of the virtual cameras on its child objects. Those are not shown alone.</summary>
public sealed class MixingCamera : VirtualCamera
{
    /// <summary>How much of each child's view, in the order of the children. Without any the first child is shown.</summary>
    public List<float> Weights { get; set; } = [1];

    private protected override CameraPose Place(float aspect, bool jumps)
    {
        CameraPose? mix = null;
        float weight = 0;
        for (int i = 0; i < Object.Children.Count && i < Weights.Count; i++)
        {
            if (Weights[i] <= 0 || Object.Children[i].Get<VirtualCamera>() is not { IsActive: true } camera)
                continue;
            camera.Update(aspect);
            weight += Weights[i];
            mix = mix is { } before ? CameraPose.Lerp(before, camera.Pose, Weights[i] / weight) : camera.Pose;
        }
        return mix ?? base.Place(aspect, jumps);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        ((MixingCamera)copy).Weights = [.. Weights];
    }
}
