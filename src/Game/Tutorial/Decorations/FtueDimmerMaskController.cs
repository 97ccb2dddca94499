/*
 * Drives the material of an image that covers the screen around a focus point. OnCreate fetches
 * the material and reads the hole's shape from it; the opener then sets the focus and the radius
 * and calls PlayMaskAnimation. Its tween passes each value to UpdateMaskValue, which sets the
 * image's alpha and the material's range together.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Darkens the screen but for a hole, which closes in on what the tutorial shows.</summary>
public sealed class FtueDimmerMaskController : WindowController
{
    public enum Type
    {
        Rect = 0,
        Circle = 1,
    }

    private const float MaxAlpha = 0.8f;

    private static readonly UniformName _positionID = "_MaskPosition";
    private static readonly UniformName _rangeID = "_AlphaRange";
    private static readonly UniformName holeID = "_HoleRadius";
    private static readonly UniformName rectKeyword = "_TYPE_RECT";

    [Stored] private Curve _AnimationCurve = Curve.Linear;
    [Stored] private float _AnimationTime = 1;

    private Image _image = null!;
    private Material _material = null!;
    private Tween? _animation;
    private Type _currentType;
    private float _maskValue;
    [Stored] private float _minValue = 0;
    [Stored] private float _maxValue = 1;

    /// <param name="position">In the world.</param>
    public void SetFocusPosition(Vector3 position)
    {
        var screen = WindowsManager.WorldToUIScreen(position);
        var (width, height) = (Screen.Size.X, Screen.Size.Y);
        var (x, y) = (screen.X / width, screen.Y / height);
        // The layout depends on the shape. On a screen of 1920 by 1080, the point (960, 270) gives
        // (0.5, 0.25, 0.5, 0.75) for Rect and about (1.78, 0.56, 0.5, 0.25) for Circle.
        _material.Set(_positionID, _currentType == Type.Rect ? new Vector4(x, y, 1 - x, 1 - y) : new Vector4(width / height, height / width, x, y));
        _maskValue = _minValue;
    }

    /// <param name="radius">Of the hole that remains, as a fraction of the screen's height.</param>
    public void SetHole(float radius) => _material.Set(holeID, radius);

    public void PlayMaskAnimation()
    {
        // Otherwise two tweens would write the mask value in turn.
        _animation?.Cancel();
        _animation = Tween.Number(Object, _minValue, _maxValue, _AnimationTime, UpdateMaskValue, _AnimationCurve);
    }

    public void UpdateMaskValue(float value)
    {
        if (value == _maskValue)
            return;
        _maskValue = Math.Clamp(value, _minValue, _maxValue);
        // The alpha runs ahead of the mask: 0.5 gives 0.6, and from about 0.67 on it stays at
        // MaxAlpha.
        _image.Alpha = Math.Min(_maskValue * 1.2f, MaxAlpha);
        _material.Set(_rangeID, _maskValue);
    }

    public void ResetMask() => UpdateMaskValue(_minValue);

    protected override void OnCreate()
    {
        base.OnCreate();
        _image = Get<Image>()!;
        _material = _image.OwnMaterial();
        // A material without this value, or with 0, counts as Circle. The type must be known
        // before SetFocusPosition runs below.
        _currentType = _material.Find(rectKeyword) is { X: > 0 } ? Type.Rect : Type.Circle;
        // Replaces the stored maximum, so both the tween's end and the clamp use it.
        if (_currentType == Type.Circle)
            _maxValue = 0.999f;
        SetFocusPosition(Transform.WorldPosition);
    }
}
