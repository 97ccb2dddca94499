using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Brask;

public sealed partial class PerformanceStats
{
    /// <summary>The frame-rate report of one battle.</summary>
    [JsonObject(ItemNullValueHandling = NullValueHandling.Include, NamingStrategyType = typeof(DefaultNamingStrategy))]
    public sealed class FPSData
    {
        /// <summary>Always null: only the average is sent.</summary>
        public List<int>? fpsArr;
        public float averageFPS;
        public string? activeProfile;
        public string activeScene = "";
        public float levelLoadTime;
        public int buildCl;
        public bool limitFps;
    }
}
