using Engine;

namespace Brask.Sarvik.UI;

// Skipping: one last lamp shines for the best hero who is still to come, then all are shown together.
public sealed partial class GachaMainController
{
    private bool _Skipping;

    public void StartGachaSkipReveal()
    {
        if (_Skipping || _openConfig == null)
            return;
        _Skipping = true;
        StopSteps(nameof(ShowGachaRoutine));
        _loading?.Dispose();
        ReleaseCharacter();
        int rarity = Drops.Skip(_currentMercenaryIndex).Max(drop => drop.Payload!.Mercenary!.Rarity);
        _light?.Prepare(rarity);

        // Set at once: the player may open the lamp while the orb is still loading.
        _raycaster?.SetStartReveal(ShowGemExplosion);
        SetOrbEffects(rarity, () => _raycaster?.StartReveal());
    }

    private void OnShowSummary()
    {
        if (!_Skipping || _openConfig == null)
            return;
        ResetController();
        List?.SetMultiPurchaseText(0, 0);
        ShowMultiGachaOpenSummaryPopup(() =>
        {
            DestroyEffects();
            Skip();
            BringListIn();
        });
    }

    private void Skip()
    {
        _raycaster.Live()?.Reset();
        _fxStart.Live()?.Stop();
        _fxReveal.Live()?.Stop();
        MoveCamera(HUD_ENABLED_CAMERA_POSITION);
    }
}
