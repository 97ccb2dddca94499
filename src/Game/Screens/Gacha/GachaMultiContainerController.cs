/*
 * Fills a scroll cell with a hero's card and plays the flip that brings it in. Init keeps the
 * hero, poses the clip and goes through LoadCard to SetCardInfo, which fills the card and reports
 * to the owner through the loaded callback. The owner then hands PlayAnim a continuation, which
 * StartNextAnim runs, after a pause for heroes of Epic rarity or above.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A drawn hero's card, which flips in when its turn has come.</summary>
public sealed class GachaMultiContainerController : ScrollViewCell
{
    private const string ANIM_IN = "MultiOpenCardIn";
    private const string EC_IN = "ec_ui_gacha_card_reveal_";

    /// <summary>The best heroes keep the next card waiting.</summary>
    private const float APPLAUSE_SECONDS = 0.3f;

    [Stored] private ClipPlayer? _Animation = null;
    [Stored] private UIRect _CardContainer = null!;
    [Stored] private UIFXController? _FXController = null;
    [Stored] private Label? _NameText = null;

    /// <summary>Stay behind the cards of the best heroes.</summary>
    [Stored] private SceneObject? _EpicRays = null;
    [Stored] private SceneObject? _LegendaryRays = null;

    private UICharacterCardView.Config? _config;
    private UICharacterCardView? _card;
    private Action<GachaMultiContainerController>? _loadedCallback;
    private Action? _startNextAnim;
    private bool _HasPlayedFX;

    private int Rarity => _config?.UserMercenary?.Rarity ?? 0;

    private bool IsSpecial => RarityHelper.GetMercenaryRarity(Rarity) >= RarityHelper.ItemRarity.Epic;

    /// <param name="willAnimate">The card waits for <see cref="PlayAnim"/>.</param>
    public void Init(UICharacterCardView.Config config, bool willAnimate, Action<GachaMultiContainerController> loadedCallback)
    {
        (_config, _loadedCallback) = (config, loadedCallback);
        // Time 0 holds the card at the start of its flip until PlayAnim; the clip's full length
        // shows it already flipped in. A missing clip gives 0.
        _Animation?.Pose(ANIM_IN, willAnimate ? 0 : _Animation.State(ANIM_IN)?.Clip.Length ?? 0);
        LoadCard();
    }

    public void LoadCard()
    {
        // A reused cell keeps its card, so a further Init just refills it and reports back at
        // once.
        if (_card != null)
        {
            SetCardInfo();
            return;
        }

        UIPrefabsManager.LoadAsync<UICharacterCardView>(Const.CHARACTER_CARD_PREFAB, instantiate: true, card =>
        {
            // The cell may be destroyed while its prefab loads; the late card then has no parent
            // and must be destroyed here.
            if (Destroyed)
            {
                card?.Object.Destroy();
                return;
            }

            UIUtility.ExpandToParent(_CardContainer, card?.Rect);
            _card = card;
            SetCardInfo();
        });
    }

    public void SetCardInfo()
    {
        _EpicRays.SafeSetActive(RarityHelper.GetMercenaryRarity(Rarity) == RarityHelper.ItemRarity.Epic);
        _LegendaryRays.SafeSetActive(RarityHelper.GetMercenaryRarity(Rarity) == RarityHelper.ItemRarity.Legendary);
        _NameText.SafeSetText(_config?.UserMercenary?.LocalizedCustomName ?? "");
        if (_config?.UserMercenary?.GetGameData() != null)
        {
            _card?.Init(_config);
            if (!_HasPlayedFX)
                LoadCardFX();
        }

        // Runs even without game data or a card, since the owner counts these reports before it
        // starts the flips. It can run repeatedly for one cell.
        _loadedCallback?.Invoke(this);
    }

    public void LoadCardFX()
    {
        if (_FXController is not { } effects)
            return;
        _HasPlayedFX = true;
        effects.ECString = EC_IN + Rarity;
    }

    /// <param name="startNextAnim">Called when the next card may start.</param>
    public void PlayAnim(Action startNextAnim)
    {
        _startNextAnim = startNextAnim;
        // With no player, or a clip that doesn't start, nothing would call StartNextAnim, and the
        // cards after this one would wait forever.
        if (_Animation?.Play(ANIM_IN) != true)
            StartNextAnim();
    }

    /// <summary>Called by the card's animation.</summary>
    [Handler]
    public void StartNextAnim()
    {
        if (IsSpecial)
            Run(WaitForApplause());
        else
            _startNextAnim?.Invoke();
    }

    private IEnumerator<Wait> WaitForApplause()
    {
        yield return Wait.Seconds(APPLAUSE_SECONDS);
        _startNextAnim?.Invoke();
    }
}
