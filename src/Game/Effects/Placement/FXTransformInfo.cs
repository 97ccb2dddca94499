using System.Numerics;
using Engine;
using Newtonsoft.Json;

/// <summary>Where a track's instance stands, relative to a bone of the effect's target. Angles are in degrees.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record FXTransformInfo
{
    [JsonProperty("pos")] public Vector3 position;
    [JsonProperty("pos_offset")] public Vector3 position_offset;

    /// <summary>How far a camera-facing instance is pushed towards the camera.</summary>
    [JsonProperty("camerafacing_offset")] public float camerafacing_offset;

    [JsonProperty("pos_multiplier")] public Curve position_multiplier = FXCurves.One;
    [JsonProperty("use_pos_multiplier")] public bool use_position_multiplier;
    [JsonProperty("rot")] public Vector3 rotation;
    [JsonProperty("scale")] public Vector3 scale = Vector3.One;

    // A locked axis keeps the value of the first update.
    [JsonProperty("lxp")] public bool lockXPosition;
    [JsonProperty("lyp")] public bool lockYPosition;
    [JsonProperty("lzp")] public bool lockZPosition;

    // A world axis takes its value from position as a world coordinate.
    [JsonProperty("gxp")] public bool worldXPosition;
    [JsonProperty("gyp")] public bool worldYPosition;
    [JsonProperty("gzp")] public bool worldZPosition;

    [JsonProperty("lxr")] public bool lockXRotation;
    [JsonProperty("lyr")] public bool lockYRotation;
    [JsonProperty("lyz")] public bool lockZRotation;

    [JsonProperty("localrvel")] public Vector3 local_rotation_velocity;
    [JsonProperty("localrvel_multiplier")] public Curve local_rotation_multiplier = FXCurves.One;

    // The orbit: rotation_offset, turned at rotation_velocity.
    [JsonProperty("rvel")] public Vector3 rotation_velocity;
    [JsonProperty("rvel_mult")] public Curve rotation_velocity_multiplier = FXCurves.One;
    [JsonProperty("roffset")] public Vector3 rotation_offset;
    [JsonProperty("roffset_multiplier")] public Curve rotation_offset_multiplier = FXCurves.One;
    [JsonProperty("allow_rot_vel")] public bool useRotationVelocity;

    /// <summary>Ignores the parent's rotation.</summary>
    [JsonProperty("world")] public bool isWorld;

    /// <summary>The name of an object below the target; empty for the target itself.</summary>
    [JsonProperty("bone")] public string attachmentBone = "";

    [JsonProperty("inheritScale")] public bool inheritScale;

    [NotStored] public FXTransform.TransformTarget targetEnum;
    [NotStored] public Transform? targetTransform;
    [NotStored] public bool autoScale;
    [NotStored] public float scaleOffset;
    [NotStored] public float scaleMultiplier = 1;
    [NotStored] public float timeLength = -1;

    [NotStored] public SceneObject? parentObject { get => field.Live(); set; }

    /// <summary>Copies the placement and the locks, but not the spin, the bone or the aim.</summary>
    public void SetInfo(FXTransformInfo source)
    {
        position = source.position;
        rotation = source.rotation;
        scale = source.scale;
        (use_position_multiplier, position_multiplier) = (source.use_position_multiplier, source.position_multiplier);
        (position_offset, camerafacing_offset) = (source.position_offset, source.camerafacing_offset);
        lockXPosition = source.lockXPosition;
        lockYPosition = source.lockYPosition;
        lockZPosition = source.lockZPosition;
        lockXRotation = source.lockXRotation;
        lockYRotation = source.lockYRotation;
        lockZRotation = source.lockZRotation;
        (isWorld, parentObject) = (source.isWorld, source.parentObject);
    }
}
