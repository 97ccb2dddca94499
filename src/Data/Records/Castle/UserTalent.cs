using Brask.Simulation;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A talent as it goes into a battle.</summary>
public sealed class UserTalent
{
    public UserTalent()
    {
    }

    public UserTalent(SimInputCreator.TalentInput input) => (ID, Level, Slot) = (input.ID, input.Level, input.Slot);

    [JsonProperty("id")] public string ID { get; set; } = "";
    [JsonProperty("lv")] public int Level { get; set; }

    /// <summary>The type of slot that it fits.</summary>
    [JsonProperty("ty")] public int Slot { get; set; }

    public SimInputCreator.TalentInput ToInput() => new() { ID = ID, Level = Level, Slot = Slot };
}
