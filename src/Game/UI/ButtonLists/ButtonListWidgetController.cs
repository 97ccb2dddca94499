/*
 * Loads a template for each entry, moves it into the container and lays the entry's values over
 * it.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A column of buttons, built from a configuration.</summary>
public sealed partial class ButtonListWidgetController : UIComponentBase
{
    [Stored] private UIRect? _ButtonContainer = null;

    /// <summary>Adds the buttons to those that are there.</summary>
    public void Init(Config config)
    {
        foreach (var button in config.ButtonConfigs)
            CreateButton(button);
    }

    private void CreateButton(ButtonConfig config)
    {
        // An entry whose template doesn't load is skipped, and the rest are still made.
        if (UIPrefabsManager.Load<ListButtonController>(config.Prefab) is not { } button)
            return;
        button.Object.SetParent(_ButtonContainer?.Object ?? Object);
        if (!string.IsNullOrEmpty(config.Text))
            button.SetText(config.Text);
        button.SetButtonBackground(config.ButtonBackground);
        if (config.OnClick is { } onClick)
            button.onClick.Add(onClick);
        if (config.State != ButtonState.NONE)
            button.SetState(config.State);
        // Unlike the state, this has no value for keeping the template's: an entry that leaves it
        // unset gives a button that isn't interactable.
        button.Interactable = config.IsInteractible;
        if (config is WatchVideoButtonConfig video)
            button.Get<VideoAdsButton>()?.SetTargetPlacement(video.VideoPlacement, video.RewardId);
    }
}
