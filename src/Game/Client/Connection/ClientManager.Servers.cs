namespace Brask.Client;

public sealed partial class ClientManager
{
    /// <summary>The game server's environments. No remote one is deployed, so all of them start out as the local address.</summary>
    public static class Servers
    {
        internal const string LOCAL_ADDRESS = "http://127.0.0.1:3000";

        public static string LOCAL { get; set; } = LOCAL_ADDRESS;
        public static string DEV_1 { get; set; } = LOCAL_ADDRESS;
        public static string DEV_2 { get; set; } = LOCAL_ADDRESS;
        public static string DEV_3 { get; set; } = LOCAL_ADDRESS;
        public static string QA1A { get; set; } = LOCAL_ADDRESS;
        public static string QA1B { get; set; } = LOCAL_ADDRESS;
        public static string QA2A { get; set; } = LOCAL_ADDRESS;
        public static string QA2B { get; set; } = LOCAL_ADDRESS;
        public static string SUBMISSION { get; set; } = LOCAL_ADDRESS;
        public static string STAGING { get; set; } = LOCAL_ADDRESS;
        public static string PRODUCTION_GREEN { get; set; } = LOCAL_ADDRESS;
        public static string PRODUCTION_GREEN_INACTIVE { get; set; } = LOCAL_ADDRESS;
        public static string PRODUCTION_BLUE { get; set; } = LOCAL_ADDRESS;
        public static string PRODUCTION_BLUE_INACTIVE { get; set; } = LOCAL_ADDRESS;
        public static string Brask_DEV { get; set; } = LOCAL_ADDRESS;

        /// <summary>The gateway of the publisher's platform.</summary>
        public static string Zorv_API_DEV_URI { get; set; } = LOCAL_ADDRESS;
    }
}
