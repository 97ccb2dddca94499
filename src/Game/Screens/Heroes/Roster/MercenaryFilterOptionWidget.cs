/*
 * Shows one filter option and holds whether it is ticked. Init chooses the look and must come
 * before Value is read; the group widget then sets the ticks and collects the values of ticked
 * options.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A filter option that can be ticked, shown by its name or by a template of its own.</summary>
public sealed class MercenaryFilterOptionWidget : UIComponentBase
{
    [Stored] private CheckboxWidgetController _CheckMarkWidget = null!;
    [Stored] private Label _OptionLabel = null!;
    [Stored] private SceneObject _CustomLook = null!;

    public string Value { get; private set; } = "";

    public bool IsSelected { get; private set; }

    public void Init(MercenaryFilterData option)
    {
        Value = option.Value;
        // A template path takes precedence over the text: label and custom look are never active
        // together.
        bool hasLook = option.TemplatePath.Length > 0;
        _OptionLabel.Object.Active = !hasLook;
        _CustomLook.Active = hasLook;
        if (!hasLook)
            _OptionLabel.Text = option.InlineIcon.Length > 0 ? $"{option.InlineIcon} {LocalizeText(option.LocName)}" : LocalizeText(option.LocName);
        else if (UIPrefabsManager.Load(Const.UI_DIR + option.TemplatePath) is { } look)
            UIUtility.ExpandToParent(_CustomLook.Transform, look.Rect);
    }

    /// <summary>
    /// Clicks and the group's changes both pass through here, which keeps IsSelected and the
    /// visible tick equal.
    /// </summary>
    public void SetCheckMark(bool isTicked)
    {
        IsSelected = isTicked;
        _CheckMarkWidget.SetCheck(isTicked);
    }

    [Handler]
    public void CheckMarkClicked() => SetCheckMark(!IsSelected);
}
