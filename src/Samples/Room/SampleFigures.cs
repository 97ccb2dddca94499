using System.Globalization;

namespace Brask.Sarvik.Sample;

internal static class SampleFigures
{
    /// <summary>With a comma between thousands.</summary>
    public static string Grouped(this int number) => number.ToString("N0", CultureInfo.InvariantCulture);
}
