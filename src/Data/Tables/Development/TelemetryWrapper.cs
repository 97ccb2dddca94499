/*
 * Keeps the telemetry settings in a table with string keys.
 */
namespace Brask.Client.Gamedata;

public sealed class TelemetryWrapper : BaseGameData<TelemetryData, string>;
