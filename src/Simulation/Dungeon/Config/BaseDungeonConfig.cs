namespace Brask.Simulation.Dungeon;

/// <summary>A record of the dungeon's text. Its copy goes through the text's own form and shares nothing.</summary>
public abstract class BaseDungeonConfig<T>
    where T : BaseDungeonConfig<T>
{
    public T Clone() => JsonConvert.DeserializeObject<T>(JsonConvert.SerializeObject(this))!;
}
