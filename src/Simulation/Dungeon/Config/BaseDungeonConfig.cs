namespace Brask.Simulation.Dungeon;

/// <summary>
/// The base class of dungeon JSON records. Nulls keep the default values, and copies are deep, made through JSON.
/// </summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public abstract class BaseDungeonConfig<T>
    where T : BaseDungeonConfig<T>
{
    public virtual T Clone() => JsonConvert.DeserializeObject<T>(JsonConvert.SerializeObject(this))!;
}
