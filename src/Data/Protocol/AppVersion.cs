/*
 * Holds the version as a compile-time constant, so assemblies that use it must be rebuilt after a
 * change.
 */
namespace Brask.Client;

public static class AppVersion
{
    public const string APP_VERSION = "1.0.0";
}
