namespace Brask.Simulation.Dungeon;

/// <summary>
/// A record of the dungeon's text; what the text gives as null keeps its usual value. A copy goes through the text's own form and
/// shares nothing.
/// </summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public abstract class BaseDungeonConfig<T>
    where T : BaseDungeonConfig<T>
{
    public T Clone() => JsonConvert.DeserializeObject<T>(JsonConvert.SerializeObject(this))!;
}
