using System.Numerics;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The tooltip's frame. It fits its content and closes when the player taps elsewhere.</summary>
public sealed partial class GlobalTooltipController : UIComponentBase
{
    /// <summary>One opening of the tooltip.</summary>
    public sealed class TooltipContent
    {
        /// <summary>The template of an <see cref="ITooltipObject"/>.</summary>
        public string ObjPrefab = "";

        /// <summary>Handed to it.</summary>
        public object? ObjConfig;
        public bool CloseOnScreenTap = true;

        /// <summary>A tap on the tooltip itself closes it too.</summary>
        public bool CloseOnTooltipTap = true;

        /// <summary>For this many milliseconds, taps and the back key don't close it.</summary>
        public int CancelDelay;
    }

    private const string INTRO = "Tooltip_Intro";

    [Stored] private ClipPlayer? _Animation = null;
    [Stored] private OpacityGroup _CanvasGroup = null!;
    [Stored] private Transform _Container = null!;
    [Stored] private SceneObject? Surface = null;

    private Vector2 offset;
    private int newestLoad;

    public bool IsOpen { get; private set; }

    /// <param name="onReady">The content has its size: the frame can be placed.</param>
    public void Init(TooltipContent content, Action onReady)
    {
        ApplyTapRules(content);
        int load = ++newestLoad;
        UIPrefabsManager.LoadAsync<SceneObject>(content.ObjPrefab, instantiate: true, arrived =>
        {
            if (load != newestLoad || Destroyed)
            {
                arrived?.Destroy();
                return;
            }
            if (arrived?.Get<ITooltipObject>() is not { } shown)
            {
                // While hidden, it must not take the back key from the window behind.
                arrived?.Destroy();
                HideTooltip();
                return;
            }
            arrived.SetParent(_Container.Object);
            shown.InitTooltipObject(content.ObjConfig, () => TakeContent(shown, load, onReady));
        });
    }

    public void ShowTooltip()
    {
        Object.Active = true;
        if (IsOpen)
            return;
        IsOpen = true;
        PlayAnimation(INTRO, null);
    }

    /// <summary>It goes at once, and its content with it.</summary>
    public void HideTooltip()
    {
        newestLoad++;
        HideTooltipKeepChildren();
        UIUtility.ClearChildren(_Container);
        tapArea = null;
        WindowsManager.RemoveFromCanvas(Object, delete: false, changeParent: false);
    }

    public void HideTooltipKeepChildren()
    {
        Object.Active = false;
        SetAlpha(0);
        IsOpen = false;
    }

    public Vector2 GetTooltipOffset() => offset;

    public void SetAlpha(float alpha) => _CanvasGroup.Alpha = alpha;

    public void PlayAnimation(string name, Action? onComplete)
    {
        if (_Animation.Live() is { } player)
            Run(player.PlayWithCallback(name, onComplete));
    }

    /// <summary>Fits the frame to the loaded content, positions it and shows it.</summary>
    private void TakeContent(ITooltipObject content, int load, Action onReady)
    {
        if (load != newestLoad)
            return;
        offset = content.GetOffsetVector();
        Object.Rect!.SizeDelta = content.GetTooltipRectTransform().Size;
        tapArea = (content as ITooltipTapArea)?.GetRectTransformForTap();
        Surface?.Active = content is not ITooltipSurface;
        IsOpen = false;
        SetAlpha(0);
        onReady();
        content.PositionTooltipAfterLoad();
    }
}
