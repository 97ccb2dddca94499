namespace ZorvSDK.Core;

public sealed partial class SdkEnvironment
{
    public static class Keys
    {
        public const string ID_TYPE = "id_type";
        public const string CONFIGURATION_SERVER_URL = "configuration_server_url";
        public const string LOGIN_WEB_URL = "login_web_url";
        public const string API_URL = "api_url";
        public const string PLAYZORV_APP_ID = "playzorv_app_id";
        public const string API_GATE_TIMEOUT = "api_gate_timeout";
        public const string API_GATE_MAP_LOG_TIMEOUT = "api_gate_map_log_timeout";
        public const string REFUND_CONTACT_URL = "refund_contact_url";
        public const string REFUND_CONTACT_URL_SSO_ENABLED = "refund_contact_url_sso_enabled";
        public const string PG_ID = "pg_id";
        public const string ONESTORE_AID = "one_store_aid";
        public const string ONESTORE_TEST_PAYMENT = "one_store_test_payment";
        public const string STORE_APP_URL = "store_app_url";
        public const string STORE_WEB_URL = "store_web_url";
        public const string ENABLE_LOG = "enable_log";
        public const string ENABLE_SDK_MAP_CUSTOM_LOG = "enable_sdk_map_custom_log";
        public const string ENABLE_MAP_LOG = "enable_map_log";
        public const string STORE_TYPE = "store_type";
        public const string LATENCY_SERVER_URL = "latency_server_url";
        public const string NOTCH_SCREEN = "notch_screen";

        public static IReadOnlyList<string> keyList => Rules.Keys;

        public static bool IsValidKey(string key) => Rules.ContainsKey(key);
    }

    public static class IdTypeValues
    {
        public const string GAME_ACCOUNT_ID = "game_account_id";
        public const string USER_ID = "user_id";

        public static bool isValidValue(string value) => value is GAME_ACCOUNT_ID or USER_ID;
    }

    public static class StoreTypeValues
    {
        public const string PLAYSTORE = "playstore";
        public const string ONESTORE = "onestore";

        public static bool isValidValue(string value) => value is PLAYSTORE or ONESTORE;
    }
}
