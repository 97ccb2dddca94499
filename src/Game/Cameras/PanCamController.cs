using System.Numerics;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam;

/// <summary>
/// Pans and zooms a virtual camera over a flat map and keeps the view inside it. Positions are in the frame of the
/// camera's parent, in which the map's canvas lies flat.
/// </summary>
public sealed partial class PanCamController : Component
{
    public Canvas PanCanvas = null!;
    public float ZoomSpeed = 0.1f;

    /// <summary>The camera's height stays strictly between this and <see cref="MaxDist"/>.</summary>
    public float MinDist = 40;
    public float MaxDist = 80;

    /// <summary>The fraction of the remaining way to its target that the camera covers per second.</summary>
    public float MoveSpeed = 3;
    public float LerpSeconds = 0.7f;

    private PanCam _camera = null!;
    private Vector3 _cameraTarget;
    private Vector3 _preZoomPosition;
    private bool _lerping;
    private bool _isZoomed;
    private bool _allowMovement = true;

    private Vector3 Position
    {
        get => _camera.transform.LocalPosition;
        set => _camera.transform.LocalPosition = value;
    }

    private float PitchRadians => float.DegreesToRadians(_camera.transform.LocalEuler.X);

    /// <summary>A screen lies over the map.</summary>
    public bool IsCovered { get; set; }

    public void ToggleMovement(bool on) => _allowMovement = on;

    public float FieldOfView()
    {
        if (_camera == null)
            LogManager.LogError("Camera is null.");
        return _camera?.fieldOfView ?? 0;
    }

    /// <summary>Whether the camera is frozen.</summary>
    public bool DisableMovement() =>
        !_allowMovement
        || IsCovered
        || FtueManager.InTutorial
        || WindowsManager.GetWindowCountForLayer(UILayer.POPUP) > 0
        || WindowsManager.GetWindowCountForLayer(UILayer.LOADING) > 0
        || WindowsManager.GetWindowCountForLayer(UILayer.CRITICAL) > 0;

    /// <summary>Lets the camera drift until a map point is in the middle of the view, as far as the limits allow.</summary>
    public void FocusOn(Vector3 position) => _cameraTarget = new(position.X, _perpDist, position.Z - _perpDist / MathF.Tan(PitchRadians));

    /// <summary>Jumps to a height, also while the camera is frozen.</summary>
    public void SetHeight(float height)
    {
        Transform.LocalPosition = Transform.LocalPosition with { Y = height };
        _cameraTarget.Y = height;
    }

    /// <summary>Glides close to a point and ignores input until <see cref="ZoomOut"/>.</summary>
    public void ZoomInOn(Vector3 position, float camDist)
    {
        if (_isZoomed)
            return;

        _isZoomed = true;
        _preZoomPosition = Position;
        GlideTo(position + new Vector3(0, MathF.Sin(PitchRadians), -MathF.Cos(PitchRadians)) * camDist);
    }

    public void ZoomOut()
    {
        if (!_isZoomed)
            return;

        _isZoomed = false;
        GlideTo(_preZoomPosition);
    }

    /// <param name="delta">Positive values move the camera back.</param>
    public void ZoomCamera(float delta)
    {
        if (DisableMovement())
            return;

        if (Object.Parent is not { } parent)
        {
            LogManager.LogError("Camera must have a parent.");
            return;
        }

        var candidate = parent.Transform.PointToLocal(Transform.WorldPosition + Transform.Forward * (delta * ZoomSpeed * -10));
        if (candidate.Y > MinDist && candidate.Y < MaxDist)
            _cameraTarget = candidate;
        RefreshDistance();
    }

    public void MoveCamera()
    {
        if (DisableMovement())
            return;

        // First, so that a zoom near the map's edge is clamped with the limits of its new height.
        CalculateLimits();
        ClampCamera();
        Position = Vector3.Lerp(Position, _cameraTarget, Math.Min(1, Clock.Delta * MoveSpeed));
    }

    protected override void OnCreate()
    {
        _camera = new(Object);
        _cameraTarget = Position;
        CalculateCorners();
        CalculateLimits();
        Screen.Changed.Add(CalculateCorners);
    }

    protected override void OnDestroy() => Screen.Changed.Remove(CalculateCorners);

    protected override void OnFrame()
    {
        if (_lerping || _isZoomed || DisableMovement())
        {
            // The target follows the camera, so that it doesn't jump when input resumes.
            EndGesture();
            _cameraTarget = Position;
            return;
        }

        HandleInput();
        MoveCamera();
    }

    private void GlideTo(Vector3 end)
    {
        StopAllSteps();
        Run(Glide(end));
    }

    private IEnumerator<Wait> Glide(Vector3 end)
    {
        _lerping = true;
        try
        {
            var start = Position;
            for (float elapsed = 0; elapsed < LerpSeconds; elapsed += Clock.Delta)
            {
                Position = Vector3.Lerp(start, end, elapsed / LerpSeconds);
                yield return Wait.Frame;
            }
        }
        finally
        {
            // Also when the map is hidden on the way: the camera would stay frozen.
            _lerping = false;
        }
    }
}
