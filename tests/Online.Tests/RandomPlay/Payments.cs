using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.RandomPlay;

/// <summary>Checks that the player pays only what a pressed button has said, and once for each press.</summary>
internal sealed partial class Payments
{
    private const int REMEMBERED = 8;
    private const string KEYS = "keys", TORCHES = "torches";

    private static readonly string[] names = ["coins", "glass", "arena marks", "siege marks", "clan knots", "dust", "raid tickets", KEYS, TORCHES];

    private readonly List<Press> presses = [];
    private int[] before = [];

    /// <summary>What was paid without a press that said so.</summary>
    public List<string> Faults { get; } = [];

    private static int[] Balances => ServiceLocator.Get<UserManager>()?.UserStat is { } stat
        ? [stat.SoftCurrency, stat.TotalPremiumCurrency, stat.PVPCurrency, stat.SiegePoints, stat.GuildCurrency, stat.SoulDust, stat.RaidTickets, stat.PVE.EnergyLeft, stat.PVP.EnergyLeft]
        : [];

    /// <summary>Call it before each press.</summary>
    public void NotePress(Vector2 place)
    {
        var hits = new List<Graphic>();
        Pointer.HitsAt(place, hits);
        if (hits.Count == 0 || hits[0].GetInParents<Control>() is not { } control)
            return;
        var prices = FindNumbers(control.Object);
        // A question has the price in its text.
        if (prices.Count == 0 && control.GetInParents<WindowController>() is { } window)
            prices = FindNumbers(window.Object);
        presses.Add(new(control.Object.Path, prices, []));
        if (presses.Count > REMEMBERED)
            presses.RemoveAt(0);
    }

    /// <summary>Call it in each frame.</summary>
    public void Follow()
    {
        int[] now = Balances;
        if (now.Length == before.Length)
            for (int i = 0; i < now.Length; i++)
                if (now[i] < before[i])
                    Match(names[i], before[i] - now[i]);
        before = now;
    }

    private void Match(string currency, int paid)
    {
        // Keys and torches come back with time, also at that moment.
        int tolerance = currency is KEYS or TORCHES ? 1 : 0;
        if (presses.FindLast(press => press.Prices.Any(price => Math.Abs(price - paid) <= tolerance) && !press.Paid.Contains(currency)) is { } press)
            press.Paid.Add(currency);
        else
            Faults.Add($"The player has paid {paid} {currency}, but no button said so. The last presses: {string.Join(", ", presses.TakeLast(3))}");
    }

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
