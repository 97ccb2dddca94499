using System.Numerics;
using Brask.Client;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.RandomPlay;

// A player who doesn't wait for the game, and notices when a press does nothing or too much.
internal sealed partial class RandomHand
{
    private const int FRAMES_TO_REACT = 100;

    /// <summary>They only show something, are chosen already or are still locked.</summary>
    private static readonly string[] mayDoNothing =
    [
        "PlayerPerkCell", "VideoPlayer", "Settingsv03/Panel/Inside", "/Lamps/_ScrollView", "Container/", "ChapterLevelCell", "_SkillButton",
        "ClanFeedHelpCell", "ItemSlot", "EnchantmentCard", "/Grid/Checkbox", "12.0_DialogueScreen", "_MessageButton", "CollectionInfo/", "ClearSiegePath", "/Skills/",
        "TopBarWidget_Notification", "ick all]", "/ComingSoon",
    ];

    /// <summary>The daily challenges can't be opened without naming one.</summary>
    private static readonly SarvikFeatureNavigation.Feature[] features =
        [.. Enum.GetValues<SarvikFeatureNavigation.Feature>().Except([SarvikFeatureNavigation.Feature.DailyChallengeEvent])];

    public bool IsImpatient { get; init; }

    /// <summary>All features are open to the player.</summary>
    public bool CanGoAnywhere { get; init; }

    /// <summary>What was wrong with a press.</summary>
    public List<string> Faults { get; } = [];

    private static UILayersController.Config? Front => Scenes.All<WindowsManager>().FirstOrDefault()?.GetTopWindowConfig();

    private static int[] Balances => ServiceLocator.Get<UserManager>()?.UserStat is { } stat
        ? [stat.SoftCurrency, stat.TotalPremiumCurrency, stat.PVPCurrency, stat.SiegePoints, stat.GuildCurrency, stat.SoulDust, stat.PVE.EnergyLeft, stat.PVP.EnergyLeft]
        : [];

    /// <summary>Straight to where much can be done.</summary>
    private void GoSomewhere()
    {
        waysOnShare = 3;
        if (CanGoAnywhere && random.Next(2) == 0)
        {
            var feature = features[random.Next(features.Length)];
            Note($"go to {feature}");
            SarvikFeatureNavigation.GoToFeature(feature);
        }
        else if (ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries is { Count: > 0 } heroes)
        {
            var hero = heroes[random.Next(heroes.Count)];
            Note($"go to the hero {hero.GID}, level {hero.Level}, {hero.EvoId}, rarity {hero.Rarity}");
            PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterInfo, UserMercenary = hero });
        }
        waitFrames(60);
    }

    private bool PressImpatiently()
    {
        if ((random.Next(2) == 0 ? FindLabelled() : FindControl<Control>()) is not { } control)
            return false;
        if (control is not Button { Selected: false } button || random.Next(4) > 0)
            Click(ScreenState.CenterOf(control.Object), Describe(control));
        else if (random.Next(2) == 0)
            PressAndWatch(button);
        else
            DoubleClick(button);
        return true;
    }

    /// <summary>A button with words in the window in front: most of what matters.</summary>
    private Control? FindLabelled()
    {
        var buttons = Front?.winController.Live() is { } front
            ? Scenes.All<Button>().FindAll(button => button.Object.IsWithin(front.Object) && button.GetInChildren<Label>() != null && ScreenState.CanReach(button))
            : [];
        return buttons.Count == 0 ? FindControl<Control>() : buttons[random.Next(buttons.Count)];
    }

    /// <summary>Something has to happen.</summary>
    private void PressAndWatch(Button button)
    {
        var screen = new ScreenMemory(waitFrames);
        // A window that has only just opened may have marked it as the chosen one since.
        if (button.Destroyed || button.Selected || !ScreenState.CanReach(button))
            return;
        string target = Describe(button);
        Note($"press {target} and watch");
        var place = ScreenState.CenterOf(button.Object);
        PressAt(place);
        for (int i = 0; i < FRAMES_TO_REACT && !screen.HasChanged(); i += 4)
            waitFrames(4);
        // What it asks for may already be on its way.
        if (screen.HasChanged() || ScreenState.IsLoading || mayDoNothing.Any(target.Contains))
            return;
        string state = button.Destroyed ? "gone" : $"now at {button.Rect.ToScreen(button.Rect.Area.Center)}, {ScreenState.FindObstacle(button) ?? "can be reached"}";
        PressAt(place);
        waitFrames(FRAMES_TO_REACT);
        Faults.Add($"Nothing happened when this was pressed: {target} (at {place}, {state}; a second press {(screen.HasChanged() ? "works" : "does nothing")})");
    }

    /// <summary>The second click must not pay in a window that has only just opened below the pointer.</summary>
    private void DoubleClick(Button button)
    {
        var (place, target, windows) = (ScreenState.CenterOf(button.Object), Describe(button), ScreenState.Windows.ToList());
        // An earlier press may still have to be paid.
        bool isIdle = ClientManager.Instance?.Client?.GetPendingRequests().Length == 0;
        Note($"double click {target}");
        PressAt(place);
        waitFrames(2);
        var (opened, before) = (Front, Balances);
        PressAt(place);
        waitFrames(25);
        if (isIdle && opened != null && !windows.Contains(opened) && Balances.Zip(before).Any(pair => pair.First < pair.Second))
            Faults.Add($"A double click has paid in {opened.LayerObject.Name}, which had only just opened: {target}");
    }

    private void DontWait(Vector2 place)
    {
        int frames = random.Next(1, 50);
        switch (random.Next(12))
        {
            case 0:
                int times = random.Next(2, 8);
                Note($"press there {times} times more, every {frames / 3 + 3} frames");
                for (int i = 0; i < times; i++)
                {
                    waitFrames(frames / 3 + 1);
                    PressAt(place);
                }
                break;
            case 1:
                waitFrames(frames);
                PressKey(Key.Escape);
                break;
            case 2 when Scenes.All<GlobalBackButtonController>() is [.., var arrow] && arrow.GetInChildren<Control>() is { } back && ScreenState.CanReach(back):
                Note($"press the back arrow after {frames} frames");
                // It may be gone by then.
                var arrowPlace = ScreenState.CenterOf(back.Object);
                waitFrames(frames);
                PressAt(arrowPlace);
                break;
        }
    }

    private static string Describe(Control control)
    {
        List<Label> labels = [];
        control.GetAllInChildren(labels);
        return $"{control.Object.Path} [{string.Join(" | ", labels.Select(label => label.Text))}]";
    }
}
