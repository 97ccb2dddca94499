using Engine;

namespace Brask;

/// <summary>Stands in for the service that tells which advertisement brought a player.</summary>
public static class AttributionService
{
    /// <summary>The device's advertising id.</summary>
    public static string AdId => Device.Current.Id;
}
