using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lights the stars of a hero who is just coming out of the lamp, one after the other.</summary>
public sealed class GachaStarRevealController : SarvikWindowController
{
    [Stored] private List<EvoCheckboxWidgetController> _EvoWidgets = [];

    private bool _playNextEvo = true;

    /// <param name="onComplete">Called once, after the last star.</param>
    public void Init(UserMercenary hero, Action? onComplete)
    {
        int evo = hero.GetEvoLevel();
        for (int i = 0; i < _EvoWidgets.Count; i++)
        {
            _EvoWidgets[i].Init(RarityHelper.GetMercenaryRarity(hero.Rarity));

            // Stars that are still to come keep their places in the row.
            _EvoWidgets[i].SafeSetActive(i < evo);
            _EvoWidgets[i].SetCheck(false);
        }

        Run(RevealRoutine(evo, onComplete));
    }

    /// <summary>The hero's arrival can't be left; it closes this window itself.</summary>
    public override void OnBackButton()
    {
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Listen(GameEventsConstants.ON_GACHA_PLAY_NEXT_EVO, () => _playNextEvo = true);
    }

    private IEnumerator<Wait> RevealRoutine(int evo, Action? onComplete)
    {
        if (_EvoWidgets.Count < evo)
        {
            LogManager.LogError("Invalid evo widgets count.");
            onComplete?.Invoke();
            yield break;
        }

        for (int i = 0; i < evo - 1; i++)
        {
            yield return Wait.Until(() => _playNextEvo);
            _playNextEvo = false;
            PlayStar(i, null);
        }

        yield return Wait.Until(() => _playNextEvo);
        PlayStar(evo - 1, onComplete);
    }

    private void PlayStar(int index, Action? onComplete)
    {
        if (index < 0 || index >= _EvoWidgets.Count)
        {
            LogManager.LogError("Invalid index or widgets.");
            return;
        }

        _EvoWidgets[index].SetCheck(true);
        UISounds.Play("hub_gacha_star");
        _EvoWidgets[index].PlayAnimation(EvoCheckboxWidgetController.ANIM_GACHA_EVO_IN, onComplete);
    }
}
