using Brask.Pellam;
using Engine;

namespace ZorvSDK.Core;

/// <summary>The addresses, time-outs, store and log switches with which the SDK runs. It is never saved.</summary>
public sealed partial class SdkEnvironment
{
    public const bool DEFAULT_ENABLE_LOG = false;
    public const bool DEFAULT_ENABLE_ACTION_LOG = true;
    public const bool DEFAULT_ENABLE_SDK_MAP_CUSTOM_LOG = true;
    public const bool DEFAULT_ENABLE_MAP_LOG = true;
    public const int DEFAULT_API_GATE_TIMEOUT = 30000;
    public const int DEFAULT_API_GATE_MAP_LOG_TIMEOUT = 5000;
    public const int DEFAULT_MIN_TIMEOUT = 1000;

    public const int PAYMENT_PROVIDER_GOOGLE = 1;
    public const int PAYMENT_PROVIDER_APPLE = 2;
    public const int PAYMENT_PROVIDER_ONESTORE = 3;
    public const int PAYMENT_PROVIDER_ONESTORE_ADULT = 4;

    public const string PLAYZORV_APP_ID = "3f0c9a52-6d17-4b8e-a4c3-91e27b5d08f6";

    private bool m_EnableLog = DEFAULT_ENABLE_LOG;
    private bool m_InternalEnableLog;

    /// <summary>The access code with which the remote configuration may switch logs on. While it is empty, nothing does.</summary>
    public static string ENABLE_LOG_HIDDEN_KEY { get; set; } = Environment.GetEnvironmentVariable("SARVIK_SDK_LOG_CODE") ?? "";

    /// <summary>Reads true if the game or the remote configuration switched the log on; writes only the game's switch.</summary>
    public bool EnableLog
    {
        get => m_EnableLog || m_InternalEnableLog;
        set => m_EnableLog = value;
    }

    /// <summary>An unsafe address is ignored.</summary>
    public string? LoginWebUrl { get; set => field = Accepts(value) ? value : field; }

    /// <summary>An unsafe address is ignored.</summary>
    public string? ApiUrl { get; set => field = Accepts(value) ? value : field; }

    /// <summary>An unsafe address is ignored.</summary>
    public string? ConfigurationServerUrl { get; set => field = Accepts(value) ? value : field; }

    public string? ConfigurationBucketName { get; set; }
    public string? StoreAppUrl { get; set; }
    public string? StoreWebUrl { get; set; }
    public string PlayzorvAppId { get; set; } = PLAYZORV_APP_ID;
    public bool EnableActionLog { get; set; } = DEFAULT_ENABLE_ACTION_LOG;
    public bool EnableSdkMapCustomLog { get; set; } = DEFAULT_ENABLE_SDK_MAP_CUSTOM_LOG;
    public bool EnableMapLog { get; set; } = DEFAULT_ENABLE_MAP_LOG;

    /// <summary>In milliseconds.</summary>
    public int ApiGateTimeout { get; set; } = DEFAULT_API_GATE_TIMEOUT;

    /// <summary>In milliseconds.</summary>
    public int ApiGateMapLogTimeout { get; set; } = DEFAULT_API_GATE_MAP_LOG_TIMEOUT;

    public string IdType { get; set; } = IdTypeValues.GAME_ACCOUNT_ID;
    public string StoreType { get; set; } = StoreTypeValues.PLAYSTORE;
    public string? RefundContactUrl { get; set; }
    public bool RefundContactUrlSsoEnabled { get; set; } = true;
    public int PgId { get; set; } = PAYMENT_PROVIDER_GOOGLE;
    public string? OneStoreAID { get; set; }
    public bool OneStoreTestPayment { get; set; }
    public string? LatencyServerUrl { get; set; }
    public bool NotchScreen { get; set; }

    /// <summary>Whether tokens may be sent to the address. One that is refused is logged, unless it is empty.</summary>
    internal static bool Accepts(string? address)
    {
        bool safe = ServiceAddress.IsSafe(address);
        if (!safe && !string.IsNullOrEmpty(address))
            Log.Warn($"The SDK ignores the address '{address}': it must be absolute and use HTTPS");
        return safe;
    }
}
