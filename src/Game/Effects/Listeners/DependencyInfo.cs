/// <summary>Names an <see cref="ECAction"/> that another one depends on.</summary>
public sealed class DependencyInfo
{
    public enum DependencyReqs
    {
        TRIGGERED = 0,
        NOT_TRIGGERED = 1,
    }

    public string DependencyID = "";
    public DependencyReqs DependencyRequirement;

    public string DisplayName => DependencyID;
}
