using System.Numerics;
using Brask.Sarvik.UI;

namespace Brask.Pellam;

// The range of camera positions from which the view stays inside the map.
public sealed partial class PanCamController
{
    // The canvas width divided by these is the distance from the map's centre to its edge, for each screen shape.
    public float XOffsetLeftFourThree = 1.85f, XOffsetLeftSixteenNine = 2, XOffsetLeftNineteenNine = 2;
    public float XOffsetRightFourThree = 1.85f, XOffsetRightSixteenNine = 2, XOffsetRightNineteenNine = 2;

    private Vector3 _mapBottomLeft, _mapTopRight;
    private float _minX, _maxX, _minZ, _maxZ;

    /// <summary>The target's height above the canvas.</summary>
    private float _perpDist;

    public void RefreshDistance() => _perpDist = Math.Abs(PanCanvas.Transform.LocalPosition.Y - _cameraTarget.Y);

    public void CalculateCorners()
    {
        var (left, right) = WindowsManager.Instance?.GetScreenRatio() switch
        {
            ScreenRatio.RATIO_IPHONEX => (XOffsetLeftNineteenNine, XOffsetRightNineteenNine),
            ScreenRatio.RATIO_4_3 => (XOffsetLeftFourThree, XOffsetRightFourThree),
            _ => (XOffsetLeftSixteenNine, XOffsetRightSixteenNine),
        };
        var map = PanCanvas.Rect;
        float width = map.Size.X * map.LocalScale.X;
        float depth = map.Size.Y * map.LocalScale.Y;
        _mapBottomLeft = map.LocalPosition - new Vector3(width / left, 0, depth / 2);
        _mapTopRight = map.LocalPosition + new Vector3(width / right, 0, depth / 2);
    }

    public void CalculateLimits()
    {
        RefreshDistance();
        float fieldOfView = float.DegreesToRadians(_camera.fieldOfView);

        // The angle of the frustum's lower edge from straight down; negative when it leans back.
        float lowerEdge = MathF.PI / 2 - PitchRadians - fieldOfView / 2;
        float halfWidth = _perpDist / MathF.Cos(lowerEdge) * MathF.Tan(float.DegreesToRadians(_camera.HorizontalFieldOfView() / 2));
        _minX = _mapBottomLeft.X + halfWidth;
        _maxX = _mapTopRight.X - halfWidth;
        _minZ = _mapBottomLeft.Z - _perpDist * MathF.Tan(lowerEdge);
        _maxZ = _mapTopRight.Z - _perpDist * MathF.Tan(lowerEdge + fieldOfView);
    }

    public void ClampCamera()
    {
        _cameraTarget.X = ClampOrCenter(_cameraTarget.X, _minX, _maxX);
        _cameraTarget.Z = ClampOrCenter(_cameraTarget.Z, _minZ, _maxZ);
    }

    /// <summary>The limits cross when the view is larger than the map.</summary>
    private static float ClampOrCenter(float value, float min, float max) => min <= max ? Math.Clamp(value, min, max) : (min + max) / 2;
}
