/*
 * Turns a controller's XML into a StateGraph plus the clips that its states and overlays refer to.
 * Read works in passes, because elements refer to each other: moves and parameters come first,
 * then substitutes, then states and overlays, and transitions last, once their target states
 * exist. Clips and parameters are referred to by list index, so those lists only grow. A
 * FormatException inside Try is reported at its element or attribute and that entry is left out;
 * outside Try it leaves Read.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Reads <c>&lt;Controller moves="…" bools="is_moving"&gt;</c> with <c>State</c>, <c>Any</c> (transitions from every
/// state), their <c>To</c> elements, <c>Overlay</c> (a clip that a trigger plays over the states), <c>Event</c> (what a clip's
/// word calls) and <c>Without</c> (what plays in place of a clip that a figure lacks).
/// </summary>
internal sealed partial class ControllerReader
{
    private readonly XmlFile file;
    /// <summary>
    /// Holds the clips of the files named in "moves", for lookup only; FindClip adds those in use
    /// to the controller's own list.
    /// </summary>
    private readonly Dictionary<string, Clip> moves = [];
    private readonly List<Clip> clips = [];
    private readonly List<AnimationParameter> parameters = [];
    private readonly List<AnimationState> states = [];
    private readonly List<AnimationOverlay> overlays = [];
    private readonly Dictionary<string, ClipEvent> calls = [];
    private readonly Dictionary<string, string> substitutes = [];

    private ControllerReader(XmlFile file) => this.file = file;

    /// <summary>
    /// Each file gets a new reader, because the lists fill up during the read.
    /// </summary>
    public static Controller Read(XmlFile file) => new ControllerReader(file).Read();

    private Controller Read()
    {
        var root = file.Root;
        root.Expect("Controller", "moves", "bools", "ints", "floats", "triggers");
        // If two move files have a clip of the same name, the later one wins.
        foreach (string id in Values.Words(root.Text("moves") ?? ""))
            foreach (var clip in ((MoveFile)Values.Read(id, typeof(MoveFile), new(file))!).Clips)
                moves[clip.Name] = clip;
        // The kind isn't stored: the four attributes share one run of indices and one set of
        // names, so a bool and a float can't both be called "speed".
        foreach (string kind in (ReadOnlySpan<string>)["bools", "ints", "floats", "triggers"])
            foreach (string word in Values.Words(root.Text(kind) ?? ""))
                Try(root.Attribute(kind)!, () => AddParameter(word));

        // FindClip falls back on substitutes, so they are read before the main loop, wherever they
        // stand in the file.
        foreach (var element in root.Elements("Without"))
            Try(element, () => ReadSubstitute(element));
        var stateElements = new List<(AnimationState State, XElement Element)>();
        XElement? any = null;
        foreach (var element in root.Elements())
        {
            switch (element.Name.LocalName)
            {
                // Only remembered here, since it may lead to states further down; a second Any
                // replaces the first.
                case "Any": any = element; break;
                case "Event": Try(element, () => ReadEvent(element)); break;
                case "Without": break;
                case "Overlay": Try(element, () => ReadOverlay(element)); break;
                // If ReadState throws, the pair isn't added, so a faulty state's transitions are
                // not read either.
                default: Try(element, () => stateElements.Add((ReadState(element), element))); break;
            }
        }
        // Counts only the states that were read without an error.
        if (states.Count == 0)
            throw new FormatException("A controller needs a state");
        foreach (var (state, element) in stateElements)
            state.Transitions = ReadTransitions(element);
        return new(new([.. parameters], [.. states], any is null ? [] : ReadTransitions(any), [.. overlays], calls, substitutes), [.. clips]);
    }

    private void Try(XObject at, Action read)
    {
        try
        {
            read();
        }
        catch (FormatException e)
        {
            file.Report(at, e.Message);
        }
    }

    /// <summary>Parses "name", or "name=0.5" with a default value.</summary>
    private void AddParameter(string word)
    {
        int equals = word.IndexOf('=');
        string name = equals < 0 ? word : word[..equals];
        // StateGraph keys parameters by hash and would throw on a duplicate, so two different
        // names with the same hash are rejected here too.
        if (parameters.Exists(other => Animator.Hash(other.Name) == Animator.Hash(name)))
            throw new FormatException($"There is a parameter '{name}' already");
        // "speed=0.5" starts at 0.5, a plain "speed" at 0.
        parameters.Add(new(name, equals < 0 ? 0 : Values.Number(word[(equals + 1)..])));
    }

    private void ReadEvent(XElement element)
    {
        element.Expect("Event", "do", "call");
        string word = element.Require("do");
        // The first mapping of a word stays; a second one is reported.
        if (!calls.TryAdd(word, ClipFile.ReadCall(0, element.Require("call"))))
            throw new FormatException($"'{word}' is already mapped to a handler");
    }

    private void ReadSubstitute(XElement element)
    {
        element.Expect("Without", "clip", "play");
        if (!substitutes.TryAdd(element.Require("clip"), element.Require("play")))
            throw new FormatException($"'{element.Require("clip")}' has a substitute already");
    }

    private void ReadOverlay(XElement element)
    {
        element.Expect("Overlay", "clip", "when");
        // Needs only clips and parameters, so an overlay may stand before the states.
        overlays.Add(new(FindClip(element.Require("clip")), FindParameter(element.Require("when"))));
    }

    private AnimationState ReadState(XElement element)
    {
        element.Expect("State", "name", "clip", "clips", "by", "speed", "hold");
        string name = element.Require("name");
        if (states.Exists(other => other.Hash == Animator.Hash(name)))
            throw new FormatException($"There is a state '{name}' already");
        string? speed = element.Text("speed");
        // A leading digit or minus sign means a fixed speed, as in "1.5" or "-1"; anything else
        // names the parameter that multiplies a speed of 1.
        bool isParameter = speed is not null && !char.IsAsciiDigit(speed[0]) && speed[0] != '-';
        var state = new AnimationState(name)
        {
            Clips = element.Text("clips") is { } several ? ReadBlend(several) : [(FindClip(element.Text("clip") ?? name), 0)],
            BlendBy = element.Text("by") is { } blend ? FindParameter(blend) : -1,
            Speed = speed is null || isParameter ? 1 : Values.Number(speed),
            SpeedBy = isParameter ? FindParameter(speed!) : -1,
            HoldAt = element.Text("hold"),
        };
        // True if just one side holds: several clips without a blend parameter, or a blend
        // parameter without several clips.
        if (state.Clips.Length > 1 != state.BlendBy >= 0)
            throw new FormatException("Several clips need 'by', the parameter that blends them, and a single one has none");
        // Added only after the checks, so transitions can't lead to a rejected state.
        states.Add(state);
        return state;
    }

    /// <summary>Parses clips with their blend thresholds: "walk=0.3 run=1".</summary>
    private (int Clip, float At)[] ReadBlend(string text)
    {
        // ToArray runs the lookups once; without it, the check below would repeat them.
        var blend = Values.Words(text).Select(word => word.Split('=')).Select(parts => parts.Length == 2
            ? (FindClip(parts[0]), At: Values.Number(parts[1]))
            : throw new FormatException($"'{text}' is not a valid blend: write clip=value for each")).ToArray();
        // Compares neighbours, so equal thresholds are rejected as well, while a single clip has
        // no pair and passes.
        return blend.Zip(blend.Skip(1)).All(pair => pair.First.At < pair.Second.At)
            ? blend
            : throw new FormatException($"'{text}' must go from the lowest value to the highest");
    }

    /// <summary>
    /// Returns the clip's index in the controller, adding the clip on first use.
    /// </summary>
    private int FindClip(string name)
    {
        int index = clips.FindIndex(clip => clip.Name == name);
        if (index >= 0)
            return index;
        // The figure moves come before the library, and substitutes last. A substitute takes the
        // requested name: if "blink" falls back to "nod", it is stored as "blink", so later
        // lookups and overrides by that name find it.
        clips.Add(moves.GetValueOrDefault(name) ?? ClipLibrary.Find(name) ?? StateGraph.FindSubstitute(name, substitutes, moves)?.WithName(name)
            ?? throw new FormatException($"There is no clip '{name}'{Suggestions.Hint(name, moves.Keys)}"));
        return clips.Count - 1;
    }

    /// <summary>
    /// Keeps the order of the file and leaves out only the faulty transitions.
    /// </summary>
    private Transition[] ReadTransitions(XElement owner)
    {
        var transitions = new List<Transition>();
        foreach (var element in owner.Elements())
            Try(element, () => transitions.Add(ReadTransition(element)));
        return [.. transitions];
    }

    private Transition ReadTransition(XElement element)
    {
        element.Expect("To", "state", "when", "after", "over", "at");
        string name = element.Require("state");
        var to = states.Find(state => state.Name == name)
            ?? throw new FormatException($"There is no state '{name}'{Suggestions.Hint(name, states.Select(state => state.Name))}");
        string? after = element.Text("after");
        // A leading letter makes "after" a named moment, as in "hit"; otherwise it is a number
        // such as 0.9. At most one of the two is passed on.
        bool isMoment = after is not null && char.IsAsciiLetter(after[0]);
        return new(
            to,
            [.. Values.Words(element.Text("when") ?? "").Select(ReadCondition)],
            after is null || isMoment ? null : Values.Number(after),
            isMoment ? after : null,
            element.Text("over") is { } seconds ? Values.Number(seconds) : 0,
            element.Text("at") is { } offset ? Values.Number(offset) : 0);
    }

    /// <summary>"moving", "!moving", or a comparison such as "steps>1".</summary>
    private TransitionCondition ReadCondition(string text)
    {
        var match = Condition().Match(text);
        if (!match.Success)
            throw new FormatException($"'{text}' is not a valid condition: write name, !name, name=2, name!=2, name>2 or name<2");
        int parameter = FindParameter(match.Groups["name"].Value);
        string relation = match.Groups["relation"].Value;
        // Without a comparison the parameter is tested against 0: "moving" becomes Unequal 0 and
        // "!moving" becomes Equal 0.
        if (relation.Length == 0)
            return new(parameter, match.Groups["not"].Success ? Relation.Equal : Relation.Unequal, 0);
        // The pattern allows four signs, so the last case can only be "<".
        return new(parameter, relation switch
        {
            "=" => Relation.Equal,
            "!=" => Relation.Unequal,
            ">" => Relation.Greater,
            _ => Relation.Less,
        }, Values.Number(match.Groups["value"].Value));
    }

    /// <summary>
    /// Both alternatives capture the same "name" group. "!" can't be combined with a comparison, so
    /// "!steps&gt;1" doesn't match.
    /// </summary>
    [GeneratedRegex(@"^(?:(?<not>!)?(?<name>\w+)|(?<name>\w+)(?<relation>!=|=|>|<)(?<value>\S+))$")]
    private static partial Regex Condition();

    /// <summary>
    /// Throws instead of returning -1, because -1 in a state means that it uses no parameter.
    /// </summary>
    private int FindParameter(string name) =>
        parameters.FindIndex(parameter => parameter.Name == name) is >= 0 and int found
            ? found
            : throw new FormatException($"There is no parameter '{name}'{Suggestions.Hint(name, parameters.Select(parameter => parameter.Name))}");
}
