namespace Brask.Pellam.Sim;

/// <summary>Two battles that should be the same differ.</summary>
public sealed class SimDesyncReport
{
    public int Tick;
    public int DesyncSystemsCount;
    public int TotalSystemsCount;

    /// <summary>Where the texts of both states part.</summary>
    public int DesyncJsonStringIndex;

    public DesyncReportData LeastDissagre = new();
    public DesyncReportData MostDissagre = new();

    public sealed class DesyncReportData
    {
        public string Id = "";
        public string StateJson = "";
    }
}
