/*
 * Draws one level of the chapter map. ChapterMapController calls Show for each lantern whenever
 * the chapter is shown, and Show sets every part anew from the level's config. Clicks on an open
 * level go to the callback given there.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A level as a lantern on its chapter's map: dark while locked, burning once it is won.</summary>
public sealed class LevelLantern : Component
{
    // The level that comes next stands out.
    private static readonly Vector3 nextSize = new(1.08f, 1.08f, 1);
    private static readonly Vector3 usualSize = new(0.86f, 0.86f, 1);

    [Stored] private Transform _Body = null!;
    [Stored] private SceneObject _Won = null!;
    [Stored] private SceneObject _Next = null!;
    [Stored] private SceneObject _Locked = null!;
    [Stored] private Label _Number = null!;
    [Stored] private SceneObject _Stars = null!;
    [Stored] private ClipPlayer _Flare = null!;

    private LevelCellController.Config? level;
    private Action<LevelCellController.Config>? onPressed;

    /// <param name="level">Null hides the lantern: the chapter has fewer levels at this difficulty.</param>
    public void Show(LevelCellController.Config? level, Action<LevelCellController.Config> onPressed, bool isNewlyLit)
    {
        (this.level, this.onPressed) = (level, onPressed);
        // Set in both directions, since the same lantern may get a level again at another
        // difficulty.
        Object.Active = level != null;
        if (level == null)
            return;

        _Body.LocalScale = level.IsHighlighted ? nextSize : usualSize;
        _Next.Active = level.IsHighlighted;
        _Locked.Active = !level.Unlocked;
        // The highlighted level shows _Next in place of _Won, even if it has been won.
        _Won.Active = level.Unlocked && !level.IsHighlighted;
        _Number.Object.Active = level.Unlocked;
        _Number.Text = $"{level.LevelModel.Level}";
        ShowStars(level);
        // Plays only for lanterns lit since the last visit: with 2 lit before and 3 now, that is
        // the one at index 2.
        if (isNewlyLit)
            _Flare.Play();
    }

    [Handler]
    private void OnClick()
    {
        if (level is { Unlocked: true })
            onPressed?.Invoke(level);
        else
            GlobalCalloutsController.ShowCallout(Texts.Localize("ID_CAMPAIGN_LOCKED"));
    }

    private void ShowStars(LevelCellController.Config level)
    {
        _Stars.Active = level.CampaignLevel is { HasBeenPlayed: true };
        // The star at each position stands for the level's objective of the same index. Its first
        // child is on only if the record holds true for that objective; a missing entry counts as
        // not earned.
        foreach (var (index, star) in _Stars.Children.Index())
            star.Child(0).Active = level.CampaignLevel?.Stars.GetValueOrDefault(level.LevelModel.GetStarObjective(index)) == true;
    }
}
