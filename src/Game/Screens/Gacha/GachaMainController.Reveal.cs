/*
 * Takes a draw from its drops to the return of the list. OpenGacha stores the drops, and for each
 * hero ShowGachaRoutine loads what is needed, lowers the lamp and arms it. Opening the lamp leads
 * through OnStartReveal and the reveal effect's events to OnSpawnCharacter, whose routine spins
 * the hero in and opens the summary; closing that calls OnSummaryClosed, which starts the next
 * hero or finishes. A non-null _openConfig marks a reveal under way, and later callbacks check it,
 * since EndReveal may have cleared it in the meantime.
 */
using System.Numerics;
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Cameras;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// The reveal of a draw, hero by hero: the lamp comes down, the player opens it, the hero appears and is introduced.
public sealed partial class GachaMainController
{
    /// <summary>Stands in for a figure that can't be loaded.</summary>
    internal const string FALLBACK_CHARACTER = "pf_chr_wizard_gloamrender_fire";

    private const string APPEAR_EFFECT = "ec_gacha_appear";
    private const int DEFAULT_PARTY_SIZE = 3;
    private const float APPEAR_SECONDS = 1.5f;
    private const float APPEAR_DEGREES = 540;
    private const float SUMMARY_CAMERA_X = 1.5f;

    /// <summary>Heroes whose camera target is higher than this lift the camera.</summary>
    private const float TARGET_HEIGHT = 1.5f;

    private OpenConfig? _openConfig;
    private int _currentMercenaryIndex;
    private LoadingHold? _loading;
    private GachaStarRevealController? _starWindow;

    /// <summary>
    /// Between reveals this is a new empty list on each read, so CurrentHero is null then and
    /// anything added would be lost.
    /// </summary>
    private List<ProductDrop> Drops => _openConfig?.DropWrapper?.Drops ?? [];

    private UserMercenary? CurrentHero => Drops.ElementAtOrDefault(_currentMercenaryIndex)?.Payload?.Mercenary;

    /// <returns>Whether there is a hero to reveal.</returns>
    public bool OpenGacha(OpenConfig? config)
    {
        if (config == null)
        {
            LogManager.LogError("Open config is null.");
            return false;
        }

        // Later steps read Payload and Mercenary unchecked, so this must come before them and
        // before the count is tested. Three drops with one that holds no hero count as 2.
        config.DropWrapper?.Drops.RemoveAll(drop => drop?.Payload?.Mercenary == null);
        if (config.DropWrapper is not { Drops.Count: > 0 })
        {
            LogManager.LogError("Invalid drop from product response.");
            return false;
        }

        UISounds.Play("ui_spend");
        // Only the new drops are passed, before they are merged into a running reveal, so no hero
        // is placed twice.
        FillParty(config.DropWrapper.Drops);
        if (_openConfig != null)
        {
            // A video and a purchase have overlapped: these heroes follow those who are being revealed.
            Drops.AddRange(config.DropWrapper.Drops);
            return true;
        }

        (_openConfig, _currentMercenaryIndex) = (config, 0);
        StartHero();
        return true;
    }

    /// <summary>Opens the lamp without the player's hand.</summary>
    public void StartGachaReveal() => _raycaster?.StartReveal();

    /// <summary>New heroes take the free places of the main party.</summary>
    private static void FillParty(List<ProductDrop> drops)
    {
        var parties = ServiceLocator.Require<PartyManager>();
        int size = GameConstants.GetInt("max_party_size", DEFAULT_PARTY_SIZE);
        bool hasChanged = false;
        foreach (var hero in drops.Select(drop => drop.Payload!.Mercenary!))
        {
            // Read anew for each hero, since the one before has just taken a place.
            var party = parties.GetMainParty(includeEmpty: true);
            // The first gap wins, otherwise the place after the last. With a size of 3, [A, null,
            // B] gives 1 and [A, B] gives 2, while [A, B, C] gives 3 and ends the loop.
            int slot = party.IndexOf(null) is >= 0 and var gap ? gap : party.Count;
            if (slot >= size)
                break;
            parties.ReplaceMercenaryMainPartySlot(slot, hero.ID);
            hasChanged = true;
        }

        if (hasChanged)
            parties.UpdateServerParties();
    }

    private void StartHero() => Run(ShowGachaRoutine(_openConfig!), nameof(ShowGachaRoutine));

    private IEnumerator<Wait> ShowGachaRoutine(OpenConfig config)
    {
        List?.SetMultiPurchaseText(_currentMercenaryIndex + 1, Drops.Count);
        List?.SetSkipButtonEnabled(config.ShowSkipButton && !FtueManager.InTutorial);
        _loading = WindowsManager.HoldLoading(LoadingViewType.UI);
        _orbContainer.SafeSetActive(false);
        HideGem();
        var hero = CurrentHero!;
        LoadCharacter(hero);
        MoveCamera(INITIAL_CAMERA_POSITION);
        _light?.Prepare(hero.Rarity);

        // Compared with true, so that a list that is gone gives null and ends the wait instead of
        // blocking it.
        yield return Wait.Until(() => List?.IsLoadingGem(config.GemPrefab) != true);
        _gemObject = List?.GetGem(config.GemPrefab);
        bool hasOrb = false;
        SetOrbEffects(hero.Rarity, () => hasOrb = true);
        // An orb request overtaken by another never sets hasOrb. StartGachaSkipReveal and
        // EndReveal therefore stop this routine before they raise the number.
        yield return Wait.Until(() => hasOrb && !_isLoadingCharacter);

        _loading.Dispose();
        // The visible loading screen gives way to an invisible hold, so the lamp is seen coming
        // down but is armed only once it has arrived.
        _loading = WindowsManager.HoldLoading(LoadingViewType.INVISIBLE);
        _gemSpawn.Live()?.Refresh();
        _gemObject?.Parent.SafeSetActive(true);
        _orbContainer.SafeSetActive(true);
        yield return Wait.Until(() => _gemSpawn.Live()?.IsTranslating != true);
        _loading.Dispose();
        ArmGem();
    }

    private void ArmGem()
    {
        var panes = new List<GachaRaycastTrigger>();
        _gemObject.Live()?.GetAllInChildren(panes);
        // The same lamp may serve several heroes, so the marks of its last opening are wiped.
        panes.ForEach(pane => pane.hasPlayed = false);
        // Skipping replaces this callback with ShowGemExplosion, which does without the star
        // window.
        _raycaster?.SetStartReveal(OnStartReveal);
        _raycaster?.Init(new() { GachaStage = _stage, RaycastTriggers = [.. panes], MainCamera = HubMode.RenderCamera });
        List?.AutoStartGacha();
    }

    private void OnStartReveal(Action playReveal)
    {
        _starWindow = WindowsManager.Open<GachaStarRevealController>(Const.GACHA_STAR_REVEAL_PREFAB, UILayer.SCREEN);
        _starWindow?.Init(CurrentHero!, null);
        ShowGemExplosion(playReveal);
    }

    private void ShowGemExplosion(Action playReveal)
    {
        // The skip button and the automatic opening are both shut off before the reveal plays, so
        // neither can start it a second time.
        List?.SetSkipButtonEnabled(false);
        List?.StopAutoGachaOpen();
        playReveal();
        if (_fxReveal.Live() != null)
            return;

        // Without the effect nobody would send its events.
        OnSpawnCharacter();
        // Just one of the two calls acts: OnSpawnCharacter returns while skipping, OnShowSummary
        // returns otherwise.
        OnShowSummary();
    }

    private void OnSpawnCharacter()
    {
        if (_Skipping || _openConfig == null)
            return;
        ResetController();
        _light?.ShowHero();
        // Runs without a figure too, so the summary still opens after the same 1.5 seconds.
        Run(CharacterAppearRotationRoutine(_character.Live()), nameof(CharacterAppearRotationRoutine));
    }

    /// <summary>The hero spins in, made of light, and ends up half turned to the player.</summary>
    private IEnumerator<Wait> CharacterAppearRotationRoutine(SceneObject? model)
    {
        float height = 0;
        if (model != null)
        {
            model.Active = true;
            FXManager.Instance.LoadFX(APPEAR_EFFECT, model)?.Play();
            // Not clamped: a target at 2.1 raises the camera by 0.6, and one at 1.2 lowers it by
            // 0.3.
            height = model.Get<CharacterCameraTarget>() is { } target ? target.GetTargetPosition().Y - TARGET_HEIGHT : 0;
        }

        if (_camera.Live() is { } camera)
            MoveCamera(camera.Transform.LocalPosition + Vector3.UnitY * height);
        for (float timer = 0; timer < APPEAR_SECONDS; timer += Clock.Delta)
        {
            // A figure destroyed during the spin ends the routine here, before it would open a
            // summary.
            if (model?.Destroyed == true)
                yield break;
            // The fourth power makes the spin start fast and settle gently. The figure is 540
            // degrees short of its final angle at the start, about 34 at 0.75 seconds (540 *
            // 0.5^4), and practically 0 at the end.
            model?.Transform.LocalEuler = new(0, StageFigure.GetAngle(model) - APPEAR_DEGREES * MathF.Pow(1 - timer / APPEAR_SECONDS, 4), 0);
            // Turned again in each frame, because the camera may be moving. A camera at 20 degrees
            // puts the container at 200, facing it.
            _characterContainer.Live()?.Transform.LocalEuler = new(0, (HubMode.RenderCamera?.Transform.LocalEuler.Y ?? 0) + 180, 0);
            yield return Wait.Frame;
        }

        _fxReveal.Live()?.Stop();
        CloseStarWindow();
        // If the window can't be opened, the draw moves on at once instead of waiting for a close
        // that never comes.
        if (WindowsManager.Open<GachaSummaryController>(Const.GACHA_SUMMARY_PREFAB, UILayer.SCREEN) is { } summary)
            summary.Init(CurrentHero!, model, _ => OnSummaryClosed());
        else
            OnSummaryClosed();
        MoveCamera(new(SUMMARY_CAMERA_X, height, 0));
    }

    private void OnSummaryClosed()
    {
        if (_openConfig == null)
            return;
        ReleaseHero();
        _currentMercenaryIndex++;
        // The count is read only now, so heroes added by an overlapping draw are reached as well.
        if (_currentMercenaryIndex < Drops.Count)
        {
            StartHero();
            return;
        }

        List?.SetMultiPurchaseText(0, 0);
        if (Drops.Count < 2)
            BringListIn();
        else
            ShowMultiGachaOpenSummaryPopup(BringListIn);
        MoveCamera(HUD_ENABLED_CAMERA_POSITION);
    }

    private void ShowMultiGachaOpenSummaryPopup(Action onPopupClosed)
    {
        if (WindowsManager.Open<GachaMultiSummaryController>(Const.GACHA_MULTI_SUMMARY_PREFAB, UILayer.POPUP) is { } summary)
            summary.Init(Drops.ConvertAll(drop => drop.Payload!.Mercenary!), onPopupClosed);
        else
            onPopupClosed();
    }

    private void BringListIn()
    {
        // Does nothing once the reveal has ended, so a popup that closes late can't animate the
        // list in. Clearing _openConfig before the list returns lets the next draw start a new
        // reveal instead of joining this one.
        if (_openConfig == null)
            return;
        (_openConfig, _Skipping) = (null, false);
        _light?.Rest();
        List?.AnimateIn();
    }

    private void CloseStarWindow()
    {
        _starWindow.Live()?.Close();
        _starWindow = null;
    }

    /// <summary>Ends the reveal wherever it stands.</summary>
    private void EndReveal()
    {
        // The steps stop first, so that none can go on with objects released below. This also runs
        // when no reveal is under way, from ToggleGachaMode and OnDestroy, so it has to cope with
        // nothing to release.
        StopAllSteps();
        _loading?.Dispose();
        List?.StopAutoGachaOpen();
        CloseStarWindow();
        ReleaseHero();
        ResetController();
        (_openConfig, _Skipping) = (null, false);
        _light?.Rest();
    }
}
