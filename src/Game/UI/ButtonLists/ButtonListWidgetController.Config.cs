/*
 * Holds plain data that Init and CreateButton turn into buttons, in list order. The type of an
 * entry matters too: only a WatchVideoButtonConfig passes on a placement and a reward.
 */
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

// What the buttons are.
public sealed partial class ButtonListWidgetController
{
    public class ButtonConfig
    {
        /// <summary>Empty: the template's.</summary>
        public string? Text;

        /// <summary>The path of an image. Empty: the template's.</summary>
        public string? ButtonBackground;

        /// <summary>
        /// NONE leaves the state that the template came with.
        /// </summary>
        public ButtonState State;
        /// <summary>
        /// False unless set, and applied to the button in either case.
        /// </summary>
        public bool IsInteractible;
        public Action? OnClick;
        public string Prefab = Const.LIST_BUTTON_BASE_PREFAB;

        public ButtonConfig()
        {
        }

        public ButtonConfig(string text, ButtonState state, bool isInteractible, Action? onClick) =>
            (Text, State, IsInteractible, OnClick) = (text, state, isInteractible, onClick);
    }

    /// <summary>A button that plays a video for a reward.</summary>
    public sealed class WatchVideoButtonConfig : ButtonConfig
    {
        public RewardedVideoPlacement VideoPlacement;
        /// <summary>
        /// The constructor with parameters doesn't set it, so it stays empty there unless an
        /// initializer does.
        /// </summary>
        public string RewardId = "";

        public WatchVideoButtonConfig()
        {
        }

        public WatchVideoButtonConfig(
            string text, ButtonState state, bool isInteractible, Action? onClick, RewardedVideoPlacement videoPlacement)
            : base(text, state, isInteractible, onClick) => VideoPlacement = videoPlacement;
    }

    public sealed class Config(List<ButtonConfig> buttonConfigs)
    {
        /// <summary>
        /// The caller's own list, not a copy.
        /// </summary>
        public List<ButtonConfig> ButtonConfigs = buttonConfigs;

        public Config() : this([])
        {
        }
    }
}
