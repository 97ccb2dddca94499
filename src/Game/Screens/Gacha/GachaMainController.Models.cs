/*
 * Loads the figure, orb and effects of the hero being revealed, and takes them away again. Figure
 * and orb load asynchronously: an answer counts only while its number is still the latest, and
 * releasing raises the number too, so a late answer can't bring back what is gone.
 * ShowGachaRoutine waits for the orb's callback and for _isLoadingCharacter to fall before the
 * lamp comes down. ReleaseCharacter must run before the next LoadCharacter, which overwrites
 * prefabId and _character without freeing them.
 */
using Brask.Client.Model;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

// What is loaded for a hero, and released before the next one: there is only one figure at a time.
public sealed partial class GachaMainController
{
    private const string ORB = "fx_rig_gacha_orb_";
    private const string START_EFFECT = "ec_gacha_reveal_start_";
    private const string REVEAL_EFFECT = "ec_gacha_reveal_";

    private string prefabId = "";
    private SceneObject? _character;
    private bool _isLoadingCharacter;
    private SceneObject? _gemObject;
    private FXGachaAffinityOrb? _affinityOrb;
    private FX? _fxStart;
    private FX? _fxReveal;

    // Count the requests, so that answers that come too late are dropped.
    private int _characterRequest;
    private int _orbRequest;

    private void LoadCharacter(UserMercenary hero)
    {
        int request = ++_characterRequest;
        // A hero without game data gets no figure. The loading flag isn't raised, so the reveal
        // goes on with a null model.
        if (hero.GetGameData() is not { } data)
            return;
        _isLoadingCharacter = true;
        prefabId = CombatActorManager.GetCharacterPath(data.TemplateName);
        AssetManager.Instance?.LoadCharacterAsync(prefabId, asset =>
        {
            // A dropped answer leaves _isLoadingCharacter alone: the flag belongs to a newer
            // request, or ReleaseCharacter has cleared it.
            if (Destroyed || request != _characterRequest)
                return;
            if (asset is not SceneObject template)
            {
                LogManager.LogError("Could not load character prefab: " + data.TemplateName);
                template = CombatActorManager.LoadActor(FALLBACK_CHARACTER)!;
            }

            _isLoadingCharacter = false;
            if (template != null)
                PrepareCharacter(template, hero.Awakening != 0, data.Group);
        }, AssetManager.AssetStorage.TEMPORARY);
    }

    private void PrepareCharacter(SceneObject template, bool isAwakened, string group)
    {
        _character = template.Copy(_characterContainer);
        // Hidden until CharacterAppearRotationRoutine shows it, as the lamp is opened first.
        _character.Active = false;
        _character.Transform.LocalPosition = default;
        SarvikCharacterUtility.SetAwakened(_character, isAwakened);
        StageFigure.FitHeight(_character);
        _character.GetOrAdd<CharacterAudioWidget>().Setup(group);
    }

    /// <param name="onComplete">Also called if there is no orb of that rarity.</param>
    private void SetOrbEffects(int rarity, Action onComplete)
    {
        DestroyOrb();
        DestroyEffects();
        _raycaster?.SetFxStart(_fxStart = FXManager.Instance.LoadFX(START_EFFECT + rarity, _fxContainer));
        _raycaster?.SetFxReveal(_fxReveal = FXManager.Instance.LoadFX(REVEAL_EFFECT + rarity, _fxContainer));
        // DestroyOrb has just raised the number, so this one belongs to this call and no longer
        // fits an earlier load.
        int request = _orbRequest;
        UIPrefabsManager.LoadAsync<FXGachaAffinityOrb>(Const.GACHA_ORBS_DIR + ORB + rarity, instantiate: true, orb =>
        {
            if (Destroyed || request != _orbRequest)
            {
                // The orb has already been instantiated, so dropping the reference alone would
                // leave it in the scene.
                orb?.Object.Destroy();
                return;
            }

            orb?.Object.SetParent(_orbContainer);
            _affinityOrb = orb;
            _raycaster?.SetAffinityOrb(orb);
            onComplete();
        });
    }

    /// <summary>Takes the lamp away.</summary>
    private void ResetController()
    {
        DestroyOrb();
        HideGem();
        _gemObject = null;
        // The reveal effect isn't stopped here: the hero appears in it, and
        // CharacterAppearRotationRoutine stops it after the spin.
        _fxStart.Live()?.Stop();
        _raycaster.Live()?.Reset();
    }

    private void HideGem()
    {
        foreach (var gem in _gemContainer.Live()?.Children ?? [])
            gem.Active = false;
    }

    private void DestroyOrb()
    {
        _orbRequest++;
        _affinityOrb.Live()?.Object.Destroy();
        _affinityOrb = null;
    }

    private void DestroyEffects()
    {
        _fxStart.Live()?.Object.Destroy();
        _fxReveal.Live()?.Object.Destroy();
        (_fxStart, _fxReveal) = (null, null);
    }

    private void ReleaseHero()
    {
        DestroyEffects();
        ReleaseCharacter();
    }

    private void ReleaseCharacter()
    {
        // The dropped callback won't clear the flag any more, so it is cleared here.
        _characterRequest++;
        _isLoadingCharacter = false;
        _character.Live()?.Destroy();
        _character = null;
        if (prefabId.Length == 0)
            return;
        // After a failed load prefabId still names the missing asset, so it is unloaded only if
        // the manager holds it.
        if (AssetManager.Instance is { } assets && assets.GetLoadedAsset(prefabId) != null)
            assets.UnloadAsset(prefabId);
        prefabId = "";
        Engine.Assets.ReleaseUnused(inBackground: true);
    }
}
