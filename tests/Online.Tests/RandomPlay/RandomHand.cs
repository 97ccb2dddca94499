/*
 * Drives the game with weighted random input: the tests call SetOut in the hub to choose a
 * direction, then Act again and again, and use PressKey, PressWayOut or PressSomething to get
 * back. Input goes out through InputFeed or Hand, and waitFrames runs the frames in which the game
 * takes it in. Note counts and logs an input before it is sent, so Last ends with the one under
 * way when a test fails. The generator is the test's own seeded one, so an added or moved draw
 * changes the rest of that seed's game.
 */
using System.Numerics;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.RandomPlay;

/// <summary>Presses, drags, scrolls and types at random, mostly on what can be pressed.</summary>
internal sealed partial class RandomHand(Random random, Action<int> waitFrames)
{
    private const int REMEMBERED = 30;

    private static readonly Key[] keys =
    [
        Key.Space, Key.Enter, Key.Tab, Key.Backspace, Key.Delete, Key.Home, Key.End, Key.Left, Key.Right, Key.Up, Key.Down, Key.LeftShift,
        Key.W, Key.A, Key.S, Key.D, Key.Q, Key.E, Key.R, Key.T, Key.F, Key.One, Key.Two, Key.Three, Key.Four, Key.Five,
    ];

    /// <summary>
    /// Among them are unclosed markup, broken format items, an emoji joined from several code
    /// points and a number of 20 digits, more than a long can hold.
    /// </summary>
    private static readonly string[] texts =
    [
        "Wilma", "a", " ", "", "<b>bold", "<sprite=hc> <color=#f00>", "</color></size>", "{0} {1:", "%s%n", "'; DROP TABLE x; --", "\"\\", "\n\t",
        new('W', 400), "Zwölf Boxkämpfer jagen Viktor", "勇者 💥👩‍👩‍👧", "ID_BUTTON_CONTINUE", "-1", "99999999999999999999", "a@b.c",
        string.Join(' ', Enumerable.Repeat("word", 120)),
    ];

    /// <summary>
    /// The order counts: PressOneOf takes the first word that has a reachable button, so "Give up"
    /// wins over a "Close" or "OK" on the same screen.
    /// </summary>
    private static readonly string[] waysOut =
        ["Give up", "Leave", "Quit", "Discard", "Close", "Cancel", "Back", "Skip", "Continue", "Return", "OK", "Later"];

    /// <summary>They lead into battles, which random presses would seldom reach.</summary>
    private static readonly string[] waysOn = ["Start", "Attack", "Fight", "Take this way", "Find", "Enter", "Get ready", "Have a look"];

    /// <summary>The hub's ways to battles.</summary>
    private static readonly string[] battlePlaces = ["Siege", "Coliseum", "Pit", "Dungeons", "Campaign", "Castle"];

    private readonly Queue<string> last = [];
    private readonly Hand hand = new(waitFrames);

    /// <summary>In percent of the inputs.</summary>
    private int waysOnShare = 7;

    /// <summary>
    /// Gets the place of a press before the input is sent, because the payment check reads the
    /// prices that are on the screen at that moment.
    /// </summary>
    public Action<Vector2>? BeforePress { get; init; }

    /// <summary>
    /// The tests measure the length of a game by it, so a loop gets nearer to its end only through
    /// actions that call Note.
    /// </summary>
    public int Inputs { get; private set; }

    /// <summary>
    /// This is the live queue, not a copy: read it to the end before the next input, as a change
    /// during the enumeration makes it throw.
    /// </summary>
    public IEnumerable<string> Last => last;

    /// <summary>From the hub. Every other time the player wants to fight.</summary>
    public void SetOut()
    {
        if (IsImpatient && random.Next(3) > 0)
        {
            GoSomewhere();
            return;
        }
        bool wantsBattle = random.Next(2) == 0;
        // The share holds until the next SetOut: at 50 every other Act tries GoOn first, at 7
        // about one in fourteen.
        waysOnShare = wantsBattle ? 50 : 7;
        if (wantsBattle && Scenes.Find(battlePlaces[random.Next(battlePlaces.Length)])?.Get<Control>() is { } place && ScreenState.CanReach(place))
            Click(ScreenState.CenterOf(place.Object), place.Object.Path);
    }

    public void Act()
    {
        // When GoOn finds nothing to press, the turn isn't lost but falls through to an ordinary
        // input.
        if (random.Next(100) < waysOnShare && GoOn())
            return;
        // Each bound includes those above it, so a case's share is the difference: keys get 10 - 4
        // = 6 percent, and the default gets the remaining 71.
        switch (random.Next(100))
        {
            case < 4:
                PressKey(Key.Escape);
                break;
            case < 10:
                PressKey(keys[random.Next(keys.Length)]);
                break;
            case < 14:
                Click(AnyPlace(), "the screen");
                break;
            case < 20:
                Drag();
                break;
            case < 23:
                Scroll();
                break;
            case < 27:
                Type();
                break;
            case < 29:
                TouchTwice();
                break;
            default:
                PressSomething();
                break;
        }
    }

    /// <summary>Towards a battle.</summary>
    private bool GoOn()
    {
        FormArenaParty();
        // The second way is tried only if the first has found nothing; the draw keeps either from
        // always coming first.
        return random.Next(2) == 0 ? DrawWay() || PressOneOf(waysOn) : PressOneOf(waysOn) || DrawWay();
    }

    public void PressKey(Key key)
    {
        Note($"key {key}");
        // It presses what has the focus.
        if (key is Key.Enter or Key.Space)
            BeforePress?.Invoke(Input.PointerPosition);
        InputFeed.TapKey(key);
        waitFrames(2);
    }

    /// <summary>Presses a control that the player could press.</summary>
    /// <returns>Whether there was one.</returns>
    public bool PressSomething()
    {
        // In the tutorial all else is covered or does nothing.
        if (random.Next(2) == 0 && Scenes.All<FtueComponent>() is [var shown, ..] && shown.Rect is { } rect)
        {
            Note("shown " + shown.Object.Path);
            if (random.Next(4) == 0)
                hand.Fling(rect, new(90, 60));
            else
                hand.Tap(rect);
            return true;
        }
        if (IsImpatient)
            return PressImpatiently();
        if (FindControl<Control>() is not { } control)
            return false;
        Click(ScreenState.CenterOf(control.Object), control.Object.Path);
        return true;
    }

    /// <summary>Presses a button that reads like a way out.</summary>
    public bool PressWayOut() => PressOneOf(waysOut);

    private bool PressOneOf(string[] words)
    {
        foreach (string word in words)
        {
            // Only the first label inside a control counts, and only its beginning, so "Start"
            // also finds "Start again". CanReach comes last and is asked only about controls whose
            // words fit.
            if (Scenes.All<Control>().FindLast(control => control.GetInChildren<Label>()?.Text.StartsWith(word) == true && ScreenState.CanReach(control)) is not { } button)
                continue;
            Click(ScreenState.CenterOf(button.Object), button.Object.Path);
            return true;
        }
        return false;
    }

    /// <summary>
    /// A false can be mere bad luck, as FindControl only samples. Each call also draws from the
    /// shared generator, so asking is not free of effects.
    /// </summary>
    public bool CanPress() => FindControl<Control>() != null;

    private T? FindControl<T>() where T : Control
    {
        var controls = Scenes.All<T>();
        // Twelve draws, which may hit the same control twice, stand in for checking them all. If
        // one control in ten can be reached, all twelve miss in about 28 percent of the calls (0.9
        // to the power of 12), and the result is null.
        for (int tries = 0; tries < 12 && controls.Count > 0; tries++)
        {
            var control = controls[random.Next(controls.Count)];
            if (ScreenState.CanReach(control))
                return control;
        }
        return null;
    }

    private Vector2 AnyPlace() => new(random.Next(Screen.Width), random.Next(Screen.Height));

    private void Click(Vector2 place, string target)
    {
        Note($"press {target} at {place}");
        // The possible second press below is not noted, so both count as one input, but each goes
        // through BeforePress.
        PressAt(place);
        // An impatient player.
        if (random.Next(12) == 0)
            PressAt(place);
        if (IsImpatient)
            DontWait(place);
    }

    /// <summary>
    /// It doesn't call Note, so the caller has to, or the press is missing from the log.
    /// </summary>
    private void PressAt(Vector2 place)
    {
        BeforePress?.Invoke(place);
        InputFeed.Click(place);
        waitFrames(2);
    }

    private void Drag()
    {
        var start = FindControl<Control>() is { } control && random.Next(3) > 0 ? ScreenState.CenterOf(control.Object) : AnyPlace();
        // The offset runs from -200 to 199 on each axis and isn't clamped, so a drag can end
        // outside the screen.
        var end = random.Next(2) == 0 ? AnyPlace() : start + new Vector2(random.Next(-200, 200), random.Next(-200, 200));
        Note($"drag {start} to {end}");
        // A short one is a press.
        BeforePress?.Invoke(start);
        hand.PressAt(start);
        // One to seven moves: with 4 steps the pointer passes 0.25, 0.5 and 0.75 of the way, and
        // the last move lands exactly on the end.
        int steps = random.Next(1, 8);
        for (int i = 1; i <= steps; i++)
            hand.MoveTo(Vector2.Lerp(start, end, (float)i / steps));
        hand.Release();
    }

    /// <summary>By chance it would hardly ever be complete.</summary>
    private static void FormArenaParty()
    {
        // Only an empty party is filled, so one that has been chosen stays. This isn't noted and
        // doesn't count as an input.
        if (ServiceLocator.Get<ColiseumManager>()?.GetCurrentPartyIds() is { Count: 0 } party && ServiceLocator.Get<PartyManager>() is { UserParties: not null } parties)
            party.AddRange(parties.GetMainParty(includeEmpty: false).Select(hero => hero!.ID));
    }

    /// <summary>Through the rooms of a castle that can be attacked.</summary>
    private bool DrawWay()
    {
        var rooms = Scenes.All<CastleOverviewAttackRoomWidget>();
        if (rooms.Find(first => first.RoomConfig.RoomData.PreviousPhase == "") is not { } room)
            return false;
        Note("draw a way through the castle");
        hand.PressAt(ScreenState.CenterOf(room.Object));
        // An answer of the server may bring another castle in the middle of it.
        while (room.Object.Rect!.ToScreen(room.Object.Rect.Area.Center) is { } place)
        {
            hand.MoveTo(place);
            var next = rooms.FindAll(next => room.RoomConfig.RoomData.Connections.Contains(next.RoomConfig.RoomData.ID));
            // The way ends where no listed room is connected, or by a chance of one in twenty in
            // each room, which also ends a way through connections that form a circle.
            if (next.Count == 0 || random.Next(20) == 0)
                break;
            room = next[random.Next(next.Count)];
        }
        // Every exit from the loop comes through here, so the pointer doesn't stay pressed for the
        // next input.
        hand.Release();
        return true;
    }

    private void Scroll()
    {
        var notches = new Vector2(0, random.Next(-5, 6));
        Note($"wheel {notches.Y}");
        InputFeed.Move(AnyPlace());
        InputFeed.Scroll(notches);
        waitFrames(1);
    }

    private void Type()
    {
        // Without a reachable field the text is typed all the same, with the focus wherever it
        // was.
        if (FindControl<TextInput>() is { } field)
            Click(ScreenState.CenterOf(field.Object), field.Object.Path);
        string text = texts[random.Next(texts.Length)];
        // Only the log is cut to 40 characters; the game gets the whole text.
        Note($"type \"{(text.Length > 40 ? text[..40] + "…" : text)}\"");
        InputFeed.Type(text);
        waitFrames(1);
        if (random.Next(3) == 0)
            PressKey(Key.Enter);
    }

    private void TouchTwice()
    {
        var (first, second) = (AnyPlace(), AnyPlace());
        Note($"two fingers at {first} and {second}");
        InputFeed.Touch(1, first);
        InputFeed.Touch(2, second);
        waitFrames(2);
        // The first finger moves while the second rests. Both are lifted below, so that no touch
        // lasts into the next input.
        InputFeed.Touch(1, AnyPlace());
        waitFrames(2);
        InputFeed.EndTouch(1);
        InputFeed.EndTouch(2);
        waitFrames(1);
    }

    private void Note(string input)
    {
        Inputs++;
        // The number is the running count, not the place in the queue: after 31 inputs the log
        // holds 2 to 31.
        last.Enqueue($"{Inputs}: {input}{(IsImpatient ? $" ({ScreenState.DescribeStack()})" : "")}");
        if (last.Count > REMEMBERED)
            last.Dequeue();
    }
}
