using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One rule of an arena season: who may enter, or who earns more points.</summary>
public sealed class ColiseumRestrictionCell : Component
{
    public sealed class Config
    {
        public string ButtonText = "";
    }

    [Stored] private ButtonBaseController? Button = null;
    [Stored] private Label? RestrictionText = null;

    public void Init(Config config)
    {
        Button?.SetText(config.ButtonText);
        RestrictionText.SafeSetText(config.ButtonText);
    }

    [Handler]
    public void OnClick()
    {
    }
}
