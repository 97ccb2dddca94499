/*
 * Lets the player fill the places of an evolution with heroes and keeps who stands where in
 * _userSelectedMercenaries. SetActiveLayout loads the layout for the next evolution and puts
 * earlier choices back. A click on a place stores its index and opens the picker; the chosen hero
 * comes back through OnCharacterSelected and goes to that index. Changes of the choice end in
 * CheckSelectedMercenaries, which brings the buttons and skill widgets up to date. _nextEvoData
 * and _userMercenary must be set before the layout is built.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// The heroes that the evolution uses up, each in its place.
public sealed partial class EvolveTab : ISingleCharacterSelectionHandler
{
    private const string LAYOUT_PATH = Const.CHARACTER_INFO_TABS_DIR + "EvolutionLayouts/EvoLayout_";

    [Stored] private SceneObject _EvolutionLayoutContainer = null!;

    /// <summary>
    /// The key is the index of the place. GetTabConfig hands out this very dictionary, not a copy,
    /// so later changes show there too.
    /// </summary>
    private Dictionary<int, UserMercenary> _userSelectedMercenaries = [];
    private EvolutionLayoutWidget? _activeLayout;

    /// <summary>The place that the picker was opened for.</summary>
    private int _selectedSlotIndex;

    private static CharacterCardContextProvider Cards => ServiceLocator.Require<CharacterCardContextProvider>();

    /// <summary>The chosen heroes come back when the screen is opened again.</summary>
    public override object? GetTabConfig() => _userSelectedMercenaries.Count > 0 ? _userSelectedMercenaries : null;

    public void OnSingleCharacterSelectionClick(SingleCharacterSelectionController window, UICharacterCardView card)
    {
        OnCharacterSelected(card);
        window.Close();
    }

    public bool OnCharacterSelected(UICharacterCardView card)
    {
        if (card.UserMercenary is { } hero)
        {
            _userSelectedMercenaries[_selectedSlotIndex] = hero;
            ShowMaterial(_selectedSlotIndex, hero);
            CheckSelectedMercenaries();
        }

        return true;
    }

    [Handler]
    public void ClickedClearLayout()
    {
        _activeLayout?.ClearMercenaryButtons();
        _userSelectedMercenaries.Clear();
        CheckSelectedMercenaries();
    }

    /// <summary>The context must not hand a later choice to a page that is gone.</summary>
    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Get allows for a service that is already gone. The handler is compared first, so that a
        // newer page that has registered itself stays registered.
        if (ServiceLocator.Get<CharacterCardContextProvider>() is { } cards && cards.SingleCharacterSelection == this)
            cards.SetSingleCharacterSelectionHandler(null);
    }

    private void SetActiveLayout()
    {
        _activeLayout?.Object.Destroy();
        int places = _nextEvoData!.RequiredMercenaryNumber;
        _activeLayout = UIPrefabsManager.Load<EvolutionLayoutWidget>(LAYOUT_PATH + places);
        UIUtility.ExpandToParent(_EvolutionLayoutContainer.Transform, _activeLayout?.Rect);
        _activeLayout?.Init(new() { OnSelect = ClickedCardSelectionButton, RequiredMercenaries = places });

        var heroes = ServiceLocator.Require<MercenaryManager>();
        // The copy lets entries be removed during the loop. With 2 places, a hero kept for index 2
        // is dropped, as is one the player no longer owns.
        foreach (var (index, hero) in _userSelectedMercenaries.ToList())
        {
            if (index < places && heroes.HasMercenary(hero.ID))
                ShowMaterial(index, hero);
            else
                _userSelectedMercenaries.Remove(index);
        }

        CheckSelectedMercenaries();
    }

    private bool ClickedCardSelectionButton(UICharacterCardView? card, int index)
    {
        _selectedSlotIndex = index;
        // The chosen heroes and the target are all disabled, so nobody can fill two places or be
        // used up for itself.
        WindowsManager.Open<SingleCharacterSelectionController>(Const.CHARACTER_SELECT_SCREEN_PREFAB, UILayer.POPUP)?.Configure(
            new SingleCharacterSelectionController.Config
            {
                Equipped = _userSelectedMercenaries.GetValueOrDefault(index),
                MercenaryToDisable = [.. _userSelectedMercenaries.Values, _userMercenary!],
                DisabledByEvoLevel = _userMercenary!.GetEvoLevel(),
                LockMainParty = true,
                LockPlayerLocked = true,
                NeedConsumeWarnings = true,
            });
        return true;
    }

    private void CheckSelectedMercenaries()
    {
        _ButtonGroup.GetInChildren<ButtonBaseController>(inactive: true)?.LooksDisabled = !HasLevel || !HasAllMaterials;
        _ClearButton?.SetState(_userSelectedMercenaries.Count > 0 ? ButtonState.ACTIVE : ButtonState.DISABLED);
        // Of three chosen heroes, two that raise a skill give 2 levels; one is enough for the
        // perfect widget.
        int levels = _userSelectedMercenaries.Values.Count(material => EnhancementRules.RaisesSkill(material, _userMercenary!));
        _parent?.SetPerfectEvoWidget(levels > 0, "");
        _parent?.SetSkillLevelUpWidget(
            levels, CharacterInfoController.EVOLVE_TAB_SKILL_LEVEL_UP, _CharacterInfo.CanLevelUpSkills(levels, _userMercenary!.EvoId));
    }

    /// <summary>
    /// All is true for an empty choice, so this says nothing about whether the places are filled.
    /// </summary>
    private bool MercenaryEvolutionLevelCheck() =>
        _userSelectedMercenaries.Values.All(material => material.GetEvoLevel() >= _nextEvoData!.RequiredMercenaryEvolution);

    private void ShowMaterial(int index, UserMercenary hero) =>
        _activeLayout?.SetMercenary(index, hero, EnhancementRules.MakesPerfect(hero, _userMercenary!));
}
