/*
 * Draws a single milestone as a bar that fills from 0 to 1. Init sets the number and the fill,
 * then shows the check mark once the milestone is reached, or the number while it isn't.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One milestone of a <see cref="QuestMilestoneWidget"/>.</summary>
public sealed class QuestMilestoneBar : UIComponentBase
{
    public sealed class Config
    {
        /// <summary>Counted from 1.</summary>
        public int MilestoneNumber;

        /// <summary>1 means reached.</summary>
        public float CompletionPercentage;

        /// <summary>
        /// Hides the number, even while the milestone is unfinished.
        /// </summary>
        public bool IsSingleBar;
    }

    [Stored] private Label? NumberText = null;
    [Stored] private UIRect ProgressBar = null!;
    [Stored] private SceneObject? CompletedCheck = null;

    public void Init(Config config)
    {
        SetNumberText($"{config.MilestoneNumber}");
        SetProgressBar(config.CompletionPercentage);
        ShowNumberText(config.CompletionPercentage < 1 && !config.IsSingleBar);
        ShowCompletedCheck(config.CompletionPercentage >= 1);
    }

    public void SetNumberText(string text) => NumberText.SafeSetText(text);

    /// <summary>
    /// Only the X scale changes. The clamp keeps a value such as 1.3 from stretching the bar past
    /// its full width.
    /// </summary>
    public void SetProgressBar(float percentage) => ProgressBar.LocalScale = ProgressBar.LocalScale with { X = Math.Clamp(percentage, 0, 1) };

    public void ShowNumberText(bool isShown) => NumberText.SafeSetActive(isShown);

    public void ShowCompletedCheck(bool isShown) => CompletedCheck.SafeSetActive(isShown);
}
