using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

// Reading and writing the events.
public partial class FXTrack
{
    /// <summary>The events as a JSON array; each names its class in "eventId".</summary>
    public string eventJson = "";

    /// <summary>
    /// Short for <see cref="eventJson"/>: the times of events of the track's usual kind. Each is a number of seconds,
    /// or the name of an event of the move's animation, such as "hit".
    /// </summary>
    public string[] At = [];

    /// <summary>Further JSON members for the events in <see cref="At"/>, without the braces.</summary>
    public string Keys = "";

    /// <summary>The kind of event that <see cref="At"/> creates.</summary>
    protected virtual Type? UsualEvent => null;

    /// <summary>Builds the events, from the manager's cache if this track has been parsed before.</summary>
    /// <param name="index">The track's index in its effect; -1 always parses.</param>
    /// <exception cref="JsonException">The events are malformed.</exception>
    public void SerializeEventsIn(int index, string id)
    {
        var manager = FXManager.Instance;
        string key = $"{id}_{index}";
        lastTime = runningTime = 0;
        if (index != -1 && manager.cachedEventList.ContainsKey(key))
        {
            eventList = manager.CloneCachedEventList(key, this);
            return;
        }

        eventList = [];
        foreach (var element in string.IsNullOrWhiteSpace(eventJson) ? ExpandShortForm() : JArray.Parse(eventJson))
        {
            if (FXEventJson.Read(element) is not { } read)
                continue;
            read.parentTrack = this;
            read.Initialize();
            eventList.Add(read);
        }
        if (eventList.Count > 0)
            manager.cachedEventList[key] = eventList;
    }

    public void SerializeEventsOut() => eventJson = FXEventJson.Write(eventList);

    /// <summary>The trigger times of the short form.</summary>
    protected virtual IEnumerable<float> GetShortFormTimes() => At.SelectMany(ResolveTime);

    /// <summary>How many seconds before an animation event the track's event starts.</summary>
    protected virtual float LeadTime => 0;

    private IEnumerable<float> ResolveTime(string word)
    {
        if (float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float seconds))
            return [seconds];
        var clip = parentContainer?.TimingClip;
        List<float> times = [.. (clip?.Events ?? []).Where(e => e.Call == word).Select(e => Math.Max(0, e.At - LeadTime))];
        return times.Count > 0 ? times : throw new JsonException(
            $"{this}: the animation '{clip}' has no event '{word}'. 'At' can name {string.Join(", ", (clip?.Events ?? []).Select(e => e.Call).Distinct())}");
    }

    private IEnumerable<JToken> ExpandShortForm()
    {
        foreach (float time in GetShortFormTimes())
        {
            var element = JObject.Parse($"{{{Keys}}}");
            element["eventId"] ??= UsualEvent?.Name ?? throw new JsonException($"{this}: Keys must name an eventId");
            element["trigger"] = time;
            yield return element;
        }
    }
}
