using System.Numerics;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A pooled toast message that appears and disappears by itself.</summary>
public class BaseCalloutController : Component, IPoolObject
{
    /// <summary>Longer lines stay longer than the clip lasts.</summary>
    private const float LETTERS_READ_IN_TIME = 45;

    /// <summary>It stays when the next callout appears.</summary>
    public bool _AllowMultiple;

    /// <summary>Its default clip shows it and hides it again.</summary>
    [Stored] protected ClipPlayer? _Animation = null;
    [Stored] protected Label? _Text = null;

    private Vector3 _defaultScale;
    private Action? _onComplete;
    private bool isShown;

    public string Text
    {
        get => _Text?.Text ?? "";
        set
        {
            if (_Text != null)
                _Text.Text = value;
        }
    }

    public Color TextColor
    {
        get => _Text?.Color ?? Color.White;
        set
        {
            if (_Text != null)
                _Text.Color = value;
        }
    }

    /// <summary>The size of the letters. The rectangle may be larger, and so is the space between two lines.</summary>
    public Vector2 TextSize => (_Text?.PreferredSize(float.PositiveInfinity) ?? Vector2.Zero) * new Vector2(1, 0.7f);

    public string TemplatePath { get; set; } = "";

    public UIRect RectTransform => Object.Rect!;

    public Transform GetTransform() => Transform;

    /// <param name="onComplete">Called when it disappears, for whatever reason.</param>
    public void PlayAndClose(Action? onComplete)
    {
        _onComplete = onComplete;
        Rewind();
        _Animation?.State()?.Speed = MathF.Min(1, LETTERS_READ_IN_TIME / Math.Max(_Text?.CharacterCount ?? 0, 1));
        Run(_Animation.PlayWithCallback(CompleteCallout));
    }

    public void ForceComplete() => CompleteCallout();

    /// <summary>Gives it back to its pool.</summary>
    public void CompleteCallout()
    {
        if (!isShown)
            return;
        StopAllSteps();
        // Its pool goes with the scene, while the callout may still be on the canvas.
        bool hasPool = ScenePoolManager.HasPool(TemplatePath);
        WindowsManager.RemoveFromCanvas(Object, delete: !hasPool, changeParent: true);
        if (hasPool)
            ScenePoolManager.ReleaseObject(this);
        End();
    }

    public virtual void OnReuse()
    {
        isShown = true;
        Object.Active = true;
        Transform.LocalScale = _defaultScale;
        Rewind();
    }

    public virtual void OnRelease()
    {
        StopAllSteps();
        _Animation?.Stop();
        Object.Active = false;
    }

    protected override void OnCreate() => _defaultScale = Transform.LocalScale;

    /// <summary>Clearing its layer destroys it, and the completion callback must still run.</summary>
    protected override void OnDestroy()
    {
        if (isShown && !App.Quitting)
            End();
    }

    private void Rewind()
    {
        _Animation?.Stop();
        _Animation?.Pose(null, 0);
    }

    private void End()
    {
        isShown = false;
        GlobalCalloutsController.Forget(this);
        var onComplete = _onComplete;
        _onComplete = null;
        onComplete?.Invoke();
    }
}
