/*
 * Lists the items that awakening needs beside what the player owns, and starts the awakening on a
 * click. Init decides whether the hero can be awakened and fills _recipe, from which the scroll
 * view draws its cells through CellCount, GetCellPath and SetCell. The same list feeds the check
 * of the materials, which both sets the button and guards the click. Idols take the same path with
 * another recipe and summary screen.
 */
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Awakens the hero for a number of items.</summary>
public sealed class ClassTransferTab : UpgradeTab, IScrollViewDelegate
{
    private static readonly Celebration heroCelebration = new(
        "hub_awaken", "ec_ui_chr_awaken", GameEventsConstants.ON_FX_CHARACTER_AWAKEN, Const.CHARACTER_CLASS_TRANSFER_SUMMARY_SCREEN_PREFAB)
    {
        HidesTopBar = false,
        ComparesLevels = false,
    };

    private static readonly Celebration idolCelebration = heroCelebration with { Summary = Const.CHARACTER_IDOL_CLASS_TRANSFER_SUMMARY_SCREEN_PREFAB };

    [Stored] private CharacterInfoWidget? _CharacterInfo = null;
    [Stored] private SceneObject? _RecipeContainer = null;
    [Stored] private SceneObject? _CompletedContainer = null;
    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private SceneObject _ButtonGroup = null!;

    private List<GamedataKeyValueStringInteger> _recipe = [];

    private static InventoryManager Bag => ServiceLocator.Require<InventoryManager>();

    public override void Init(Config config)
    {
        base.Init(config);
        _CharacterInfo?.Init(new() { UserMercenary = _userMercenary });
        var hero = _userMercenary?.GetGameData();
        // The fallback to an empty list belongs to the second branch alone, since ?? binds tighter
        // than ?:.
        var items = IsIdol ? hero!.AwakeningRequiredItems : _userMercenary?.GetAwakeningRequiredItems() ?? [];
        bool canAwaken = hero is { IsAwakened: false } && items.Count > 0;
        // Items without game data are dropped here, so SetCell can look its item up without a null
        // check.
        _recipe = canAwaken ? [.. items.Where(item => Gamedata.Items.FindByPK(item.Key) != null)] : [];
        _RecipeContainer.SafeSetActive(canAwaken);
        _CompletedContainer.SafeSetActive(!canAwaken);
        _ButtonGroup.GetInChildren<ButtonBaseController>(inactive: true)?.SetState(CheckEnoughMaterials() ? ButtonState.ACTIVE : ButtonState.DISABLED);
        _ScrollView.SetDirty();
        FtueManager.CheckAndStartSequence("fte_awaken", isPrefix: true);
    }

    public int CellCount() => _recipe.Count;

    public string GetCellPath(int index) => Const.CHARACTER_RECIPE_ITEM_CARD_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        var card = (RecipeItemCard)cell;
        var item = Gamedata.Items.FindByPK(_recipe[index].Key)!;
        card.Init(new()
        {
            ItemData = item,
            OwnedAmount = Bag.GetQuantity(item.ID),
            RequiredAmount = _recipe[index].GetValue(),
            IsInteractable = true,
        });
        card.SetName(LocalizeText(item.GetLocalizedName()));
    }

    [Handler]
    public void ClickedAwakenMercenary()
    {
        // The inventory is asked again, as it may have changed since Init set the button.
        if (_userMercenary is not { } hero || !CheckEnoughMaterials())
            return;
        Upgrade(
            IsIdol ? idolCelebration : heroCelebration,
            done => ServiceLocator.Require<MercenaryManager>().AwakenMercenary(hero.ID, done),
            onEffectShown: () =>
            {
                if (_parent?.ModelWidget.CharacterModel is { } figure)
                    SarvikCharacterUtility.SetAwakened(figure, true);
            });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _ScrollView.Delegate = this;
    }

    /// <summary>
    /// TrueForAll is true for an empty list, so the count is checked first: without it a hero that
    /// has no recipe would pass. An item needed 5 times passes with 5 owned and fails with 4.
    /// </summary>
    private bool CheckEnoughMaterials() => _recipe.Count > 0 && _recipe.TrueForAll(item => Bag.GetQuantity(item.Key) >= item.GetValue());
}
