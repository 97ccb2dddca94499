namespace Brask.Client;

public sealed partial class ClientManager
{
    /// <summary>The game server's environments. One without an address of its own leads to the local server.</summary>
    public static class Servers
    {
        /// <summary>The server on this machine. The program sets it when its own server took another port.</summary>
        public static string LocalAddress { get; set; } = "http://127.0.0.1:3000";

        public static string LOCAL { get => field ?? LocalAddress; set; }
        public static string DEV_1 { get => field ?? LocalAddress; set; }
        public static string DEV_2 { get => field ?? LocalAddress; set; }
        public static string DEV_3 { get => field ?? LocalAddress; set; }
        public static string QA1A { get => field ?? LocalAddress; set; }
        public static string QA1B { get => field ?? LocalAddress; set; }
        public static string QA2A { get => field ?? LocalAddress; set; }
        public static string QA2B { get => field ?? LocalAddress; set; }
        public static string SUBMISSION { get => field ?? LocalAddress; set; }
        public static string STAGING { get => field ?? LocalAddress; set; }
        public static string PRODUCTION_GREEN { get => field ?? LocalAddress; set; }
        public static string PRODUCTION_GREEN_INACTIVE { get => field ?? LocalAddress; set; }
        public static string PRODUCTION_BLUE { get => field ?? LocalAddress; set; }
        public static string PRODUCTION_BLUE_INACTIVE { get => field ?? LocalAddress; set; }
        public static string Brask_DEV { get => field ?? LocalAddress; set; }

        /// <summary>The gateway of the publisher's platform.</summary>
        public static string Zorv_API_DEV_URI { get => field ?? LocalAddress; set; }
    }
}
