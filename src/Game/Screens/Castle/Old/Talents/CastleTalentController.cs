namespace Brask.Sarvik.UI;

/// <summary>The icon of a talent.</summary>
public sealed class CastleTalentController : UIComponentBase
{
    public TalentConfig? Talent { get; private set; }

    public void Init(TalentConfig config) => Talent = config;
}
