using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.RandomPlay;

/// <summary>Checks that the player pays only what a pressed button has said, and once for each press.</summary>
internal sealed partial class Payments
{
    private const int REMEMBERED = 60;

    /// <summary>
    /// "Up to ten tries" at a talisman's next level, each paid by itself, and "Replace", which pays for taking talismans off
    /// and for putting others on.
    /// </summary>
    private static readonly string[] severalPayments = ["_MultipleUpgradeButton", "_ReplaceButton"];

    private readonly List<Press> presses = [];
    private Dictionary<string, int> before = [];

    /// <summary>What was paid without a press that said so.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>Call it before each press.</summary>
    public void NotePress(Vector2 place)
    {
        var hits = new List<Graphic>();
        Pointer.HitsAt(place, hits);
        if (hits.Count == 0 || hits[0].GetInParents<Control>() is not { } control)
            return;
        var prices = FindNumbers(control.Object);
        // A question has the price in its text.
        if (prices.Count == 0 && ScreenState.Windows.LastOrDefault(window => control.Object.IsWithin(window.LayerObject)) is { } window)
            prices = FindNumbers(window.LayerObject);
        presses.Add(new(control.Object.Path, prices, []));
        if (presses.Count > REMEMBERED)
            presses.RemoveAt(0);
    }

    /// <summary>Call it in each frame.</summary>
    /// <param name="canLoseAnswers">The answer after a lost one tells what both requests have cost.</param>
    public void Follow(bool canLoseAnswers)
    {
        var now = ReadBalances();
        foreach (var (id, balance) in before)
            if (now.Count > 0 && balance - now.GetValueOrDefault(id) is > 0 and var paid
                && !Match(id, paid) && !(canLoseAnswers && MatchTwo(id, paid)))
                Faults.Add($"The player has paid {paid} {id}, but no button said so. The last presses: {string.Join(", ", presses.TakeLast(3))}");
        before = now;
    }

    private static Dictionary<string, int> ReadBalances()
    {
        // During a restart, a late answer can bring the statistics before the things.
        if (ServiceLocator.Get<UserManager>()?.UserStat is not { } stat || ServiceLocator.Get<InventoryManager>()?.Inventory is not { } things)
            return [];
        var balances = new Dictionary<string, int>
        {
            ["coins"] = stat.SoftCurrency,
            ["glass"] = stat.TotalPremiumCurrency,
            ["arena marks"] = stat.PVPCurrency,
            ["siege marks"] = stat.SiegePoints,
            ["clan knots"] = stat.GuildCurrency,
            ["dust"] = stat.SoulDust,
            ["raid tickets"] = stat.RaidTickets,
            ["keys"] = stat.PVE.EnergyLeft,
            ["torches"] = stat.PVP.EnergyLeft,
        };
        foreach (var item in things.Recipes)
            balances[item.ID] = item.Quantity;
        return balances;
    }

    private bool Match(string id, int paid) =>
        presses.FindLast(press => (!press.Paid.Contains(id) || PaysSeveralTimes(press)) && Says(press, id, paid))?.Paid.Add(id) != null;

    private bool MatchTwo(string id, int paid)
    {
        foreach (var press in presses.FindAll(press => !press.Paid.Contains(id)))
        {
            press.Paid.Add(id);
            if (press.Prices.Any(price => price > 0 && price < paid && Match(id, paid - price)))
                return true;
            press.Paid.Remove(id);
        }
        return false;
    }

    private static bool PaysSeveralTimes(Press press) => Array.Exists(severalPayments, press.Button.EndsWith);

    private static bool Says(Press press, string id, int paid) => id switch
    {
        // They come back with time, also at that moment.
        "keys" or "torches" => press.Prices.Any(price => Math.Abs(price - paid) <= 1),
        "coins" when PaysSeveralTimes(press) => press.Prices.Any(price => price >= paid),
        // A single thing needs no number, and a recipe's may not have appeared yet.
        _ => press.Prices.Contains(paid) || (paid == 1 && id.StartsWith("item_")) || (press.Prices.Count == 0 && id.StartsWith("awaken_")),
    };

    private static HashSet<int> FindNumbers(SceneObject root)
    {
        List<Label> labels = [];
        root.GetAllInChildren(labels);
        return
        [
            .. labels.SelectMany(label => Number().Matches(Tag().Replace(label.Text, " ")))
                .Select(match => int.TryParse(match.Value, NumberStyles.AllowThousands, CultureInfo.CurrentCulture, out int number) ? number : 0),
        ];
    }

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();

    [GeneratedRegex(@"\d[\d,]*")]
    private static partial Regex Number();

    private sealed record Press(string Button, HashSet<int> Prices, HashSet<string> Paid)
    {
        public override string ToString() => $"{Button} ({string.Join(' ', Prices)}{(Paid.Count > 0 ? "; paid " + string.Join(", ", Paid) : "")})";
    }
}
