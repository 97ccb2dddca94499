using Engine;

namespace Brask.Sarvik;

/// <summary>The physical display, read once. Desktops report no densities, so those stay 0.</summary>
public static class HardwareScreenMetrics
{
    public static int WidthPixels { get; set; } = (int)Device.Current.ScreenSize.X;
    public static int HeightPixels { get; set; } = (int)Device.Current.ScreenSize.Y;
    public static float XDPI { get; set; } = Device.Current.DotsPerInch;
    public static float YDPI { get; set; } = Device.Current.DotsPerInch;
    public static int DensityDPI { get; set; }
    public static float Density { get; set; }
    public static float ScaledDensity { get; set; }
}
