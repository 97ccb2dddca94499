using System.Numerics;

namespace Engine;

// Points, directions and vectors. A direction keeps its length, a vector is scaled too.
public partial class Transform
{
    public Vector3 Forward => DirectionToWorld(Vector3.UnitZ);

    public Vector3 Up => DirectionToWorld(Vector3.UnitY);

    public Vector3 Right => DirectionToWorld(Vector3.UnitX);

    public Vector3 PointToWorld(Vector3 point) => Vector3.Transform(point, ToWorld);

    public Vector3 PointToLocal(Vector3 point) => Vector3.Transform(point, ToLocal);

    public Vector3 DirectionToWorld(Vector3 direction) => Vector3.Transform(direction, WorldRotation);

    public Vector3 DirectionToLocal(Vector3 direction) =>
        Vector3.Transform(direction, Quaternion.Conjugate(WorldRotation));

    public Vector3 VectorToWorld(Vector3 vector) => Vector3.TransformNormal(vector, ToWorld);

    public Vector3 VectorToLocal(Vector3 vector) => Vector3.TransformNormal(vector, ToLocal);

    /// <summary>Points the forward axis at the point. Does nothing if the point is its own position.</summary>
    public void LookAt(Vector3 point)
    {
        if (Angles.LookAlong(point - WorldPosition) is { } rotation)
            WorldRotation = rotation;
    }
}
