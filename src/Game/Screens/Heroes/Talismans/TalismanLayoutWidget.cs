using System.Globalization;
using Brask.Client.Model;
using Brask.Events;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The wheel of talisman slots, one button for each. It loads its buttons by itself and then asks its owner to fill them.</summary>
public sealed partial class TalismanLayoutWidget : UIComponentBase
{
    public sealed class Config
    {
        public bool IsInteractible = true;

        /// <summary>Takes a talisman id, which is always empty, and the number of the slot.</summary>
        public Action<string, int>? OnSelect;

        /// <summary>Called once all buttons are there.</summary>
        public Action<TalismanLayoutWidget>? OnCompleteLoad;
    }

    /// <summary>The constant that says how many talismans a hero can wear.</summary>
    public const string MAX_SLOTS = "max_talisman_slots";

    /// <summary>Clips of a slot, which take its number in two digits.</summary>
    public const string ANIM_TALISMAN_IN = "Talisman{0}In";
    public const string ANIM_TALISMAN_OUT = "Talisman{0}Out";

    /// <summary>The event that tutorials wait for.</summary>
    public const string TALISMAN_BUTTONS_LOADED = "TALISMAN_BUTTONS_LOADED";

    /// <summary>The name of another button template; to be set before <see cref="Init"/>.</summary>
    public string ButtonPrefabOverride = "";

    [Stored] private List<TalismanButtonContainer> _TalismanSelectionButtonContainers = [];

    /// <summary>Turns the marker to the highlighted slot.</summary>
    [Stored] private Transform? _HighlightPivot = null;

    [Stored] private Image? _Portrait = null;

    private readonly Dictionary<int, TalismanButtonContainer> containers = [];
    private readonly Dictionary<int, TalismanSelectionButton> buttons = [];
    private Config config = new();
    private bool isLoading;

    /// <summary>How many buttons are on their way.</summary>
    private int pendingButtons;

    /// <summary>Loads a wheel that covers its parent. The owner initialises it.</summary>
    public static void Load(Transform? parent, Action<TalismanLayoutWidget> onLoaded) =>
        UIPrefabsManager.LoadAsync<TalismanLayoutWidget>(Const.CHARACTER_INFO_TALISMAN_LAYOUT_WHEEL, instantiate: true, layout =>
        {
            if (parent.Live() == null)
            {
                layout?.Object.Destroy();
                return;
            }
            if (layout == null)
                return;
            UIUtility.ExpandToParent(parent, layout.Rect);
            onLoaded(layout);
        });

    /// <summary>May be called again: the buttons that are there stay, and are empty again.</summary>
    public void Init(Config config)
    {
        this.config = config;
        containers.Clear();
        foreach (var container in _TalismanSelectionButtonContainers)
            containers[container.SlotNumber] = container;
        StopAllSteps();
        isLoading = true;
        if (IsActive)
            Run(LoadButtons());
    }

    /// <summary>Puts the hero's face into the middle.</summary>
    public void ShowHero(UserMercenary? hero)
    {
        _Portrait.SafeSetActive(hero != null);
        if (hero != null)
            _Portrait?.Sprite = CharacterPortraits.Load(hero.GetGameData()?.Icon ?? "", isRound: true);
    }

    public TalismanSelectionButton? GetButtonById(int buttonId) => buttons.GetValueOrDefault(buttonId).Live();

    /// <summary>Whether a talisman is just coming into the slot or leaving it.</summary>
    public bool CheckIfPlayingAnimation(int buttonId) => FindContainer(buttonId)?.IsPlayingAnimation == true;

    /// <summary>Fills all slots of a hero, or empties them.</summary>
    /// <param name="talismans">By the number of their slot.</param>
    public void SetEquippedTalismans(IReadOnlyDictionary<int, Talisman> talismans)
    {
        int slots = Gamedata.Constants.GetIntConstant(MAX_SLOTS, 0);
        for (int slot = 1; slot <= slots; slot++)
        {
            if (talismans.TryGetValue(slot, out var talisman))
                SetSelectedTalisman(slot, talisman, null);
            else
                UnsetSelectedTalisman(slot, null);
        }
    }

    public void SetSelectedTalisman(int buttonId, Talisman talisman, Action? onComplete)
    {
        GetButtonById(buttonId)?.EquipTalisman(talisman);
        PlayTalismanInAnimation(buttonId, onComplete);
    }

    public void UnsetSelectedTalisman(int buttonId, Action? onComplete)
    {
        PlayTalismanOutAnimation(buttonId, onComplete, turnOnButton: true);
        FindContainer(buttonId)?.ShowSlotIcon(false);
        GetButtonById(buttonId)?.UnequipTalisman();
    }

    public void PlayTalismanInAnimation(int id, Action? onComplete)
    {
        GetButtonById(id)?.SetTalismanState(true);
        if (FindContainer(id) is not { } container)
        {
            onComplete?.Invoke();
            return;
        }
        container.ShowSlotIcon(true);
        container.PlayInAnimation(id, onComplete);
    }

    /// <param name="turnOnButton">Shows the empty slot afterwards; otherwise it stays away until the next talisman comes.</param>
    public void PlayTalismanOutAnimation(int id, Action? onComplete, bool turnOnButton)
    {
        if (FindContainer(id) is { } container)
            container.PlayOutAnimation(id, Finish);
        else
            Finish();

        void Finish()
        {
            // Another talisman that was put in meanwhile is coming already.
            if (!CheckIfPlayingAnimation(id))
            {
                GetButtonById(id)?.UnequipTalisman();
                if (turnOnButton)
                    FindContainer(id)?.ShowButton();
            }
            onComplete?.Invoke();
        }
    }

    public void PlayButtonAnimation(int buttonId, string animation, float speed, Action? onComplete)
    {
        if (FindContainer(buttonId) is not { } container)
        {
            onComplete?.Invoke();
            return;
        }
        string clip = string.Format(CultureInfo.InvariantCulture, animation, buttonId.ToString("00", CultureInfo.InvariantCulture));
        container.SetAnimationSpeed(clip, speed);
        container.PlayAnimation(clip, () =>
        {
            container.SetAnimationSpeed(clip, 1);
            onComplete?.Invoke();
        });
    }

    protected override void OnEnable()
    {
        // On a page that was hidden, loading begins when it is shown.
        if (isLoading)
            Run(LoadButtons());
    }

    private TalismanButtonContainer? FindContainer(int slot) => containers.GetValueOrDefault(slot).Live();

    private IEnumerator<Wait> LoadButtons()
    {
        string path = ButtonPrefabOverride.Length > 0
            ? Const.CHARACTER_MANAGEMENT_DIR + ButtonPrefabOverride
            : Const.CHARACTER_TALISMAN_SELECTION_BUTTON_PREFAB;
        foreach (int slot in containers.Keys)
        {
            if (GetButtonById(slot) is { } present)
            {
                SetButton(present, slot);
                continue;
            }
            pendingButtons++;
            UIPrefabsManager.LoadAsync<TalismanSelectionButton>(path, instantiate: true, button =>
            {
                pendingButtons--;
                SetButton(button, slot);
            });
        }
        while (pendingButtons > 0)
            yield return Wait.Frame;
        isLoading = false;
        config.OnCompleteLoad?.Invoke(this);
        yield return Wait.Frame;
        GameEventsManager.Instance.BroadcastMessage(TALISMAN_BUTTONS_LOADED);
    }

    private void SetButton(TalismanSelectionButton? button, int slot)
    {
        if (button == null)
            return;
        if (Destroyed || GetButtonById(slot) is { } present && present != button)
        {
            button.Object.Destroy();
            return;
        }
        UIUtility.ExpandToParent(containers[slot].ButtonParent, button.Object.Rect);
        button.Init(new() { IsInteractible = config.IsInteractible, OnSelect = config.OnSelect, ButtonID = slot });
        buttons[slot] = button;
    }
}
