/*
 * Keeps one scene object per joint of the shown figure, in the order of the figure's list, which
 * skinning and bounds index in parallel. Build runs when the source or the awakened flag changes:
 * it matches objects by name, creates missing ones, destroys leftovers and ends with ResetPose.
 * That method can also run alone when just the pose changes.
 */
using System.Numerics;

namespace Engine;

// The scene objects for the joints.
public sealed partial class Model
{
    /// <summary>Resets every joint to the model's pose.</summary>
    public void ResetPose()
    {
        if (Figure is not { } figure)
            return;
        // Starts from the neutral placement, since a pose names only some joints and its move is
        // added to the root's position.
        for (int i = 0; i < joints.Length; i++)
            (joints[i].LocalPosition, joints[i].LocalRotation, joints[i].LocalScale) = (figure.Joints[i].Position, figure.Joints[i].Rotation, Vector3.One);
        if (figure.GetPose(pose) is not { } taken)
            return;
        joints[0].LocalPosition += RightHanded.Mirror(taken.Move) * figure.Scale;
        foreach (var (joint, degrees) in taken.Turns)
        {
            // A pose may name one joint or a pair: "arm" also turns "armL" and "armR", and names
            // without a joint are ignored. The right side gets y and z negated, so (10, 20, 30)
            // becomes (10, -20, -30).
            Turn(joint, degrees);
            Turn(joint + "L", degrees);
            Turn(joint + "R", degrees * new Vector3(1, -1, -1));
        }
    }

    /// <summary>Creates the joint objects. Existing ones are reused, so that attachments survive.</summary>
    private void Build()
    {
        Figure = awakened ? source?.Awakened : source;
        var before = joints;
        joints = new Transform[Figure?.Joints.Count ?? 0];
        rows = new Vector4[joints.Length * 3];
        for (int i = 0; i < joints.Length; i++)
        {
            var joint = Figure!.Joints[i];
            // A parent's index is lower than its child's, so its object already exists here.
            var parent = joint.Parent < 0 ? Object : joints[joint.Parent].Object;
            joints[i] = (Array.Find(before, other => other.Object.Name == joint.Name)?.Object ?? Make(joint.Name, parent)).Transform;
            joints[i].Object.SetParent(parent);
        }
        // Runs after the reparenting, since a reused joint may have hung below a leftover one
        // until then.
        foreach (var left in before)
            if (!joints.Contains(left))
                left.Object.DestroyNow();
        // Keep a material that was assigned explicitly.
        if (Figure is { } figure && (SharedMaterials is [] || SharedMaterials[0] == Material.Figure || SharedMaterials[0] == Material.Scenery))
            SharedMaterials = [figure.IsInked ? Material.Figure : Material.Scenery];
        ResetPose();
    }

    /// <summary>Never a rectangle, even where the model stands in a canvas.</summary>
    private static SceneObject Make(string name, SceneObject parent)
    {
        var joint = SceneObject.Prototype(name);
        joint.MoveTo(parent, null, keepWorld: false);
        return joint;
    }

    private void Turn(string name, Vector3 degrees)
    {
        // Replaces the joint's rotation, so the last matching turn wins.
        for (int i = 0; i < joints.Length; i++)
            if (Figure!.Joints[i].Name == name)
                joints[i].LocalRotation = RightHanded.Mirror(RightHanded.FromAngles(degrees));
    }
}
