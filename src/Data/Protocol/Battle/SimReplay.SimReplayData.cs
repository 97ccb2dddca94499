using Brask.Simulation;
using Newtonsoft.Json;

namespace Brask;

public static partial class SimReplay
{
    /// <summary>A recorded battle: its input and the player's commands, which together determine all of it.</summary>
    public sealed class SimReplayData
    {
        public string? GameDataVersion;
        public string? ClientVersion;
        public SimInput Input = new();

        /// <summary>In the order in which the simulation accepted them.</summary>
        [JsonProperty(ItemConverterType = typeof(RecordedCommandConverter))]
        public List<SimSystemCommand> SerializedCommands = [];
        public SimResultState SimResult = new();

        public SimReplayData()
        {
        }

        /// <summary>Refers to the simulation's own objects, so it must be serialized before the simulation ticks again.</summary>
        public SimReplayData(SimSystem sim, string? gameDataVersion, string? clientVersion)
        {
            GameDataVersion = gameDataVersion;
            ClientVersion = clientVersion;
            Input = sim.OriginalInput;
            SerializedCommands = sim.GetSerializedCommands();
            SimResult = sim.GetSimResult();
        }
    }
}
