using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The chosen opponent of a coliseum battle.</summary>
public sealed class ColiseumInput
{
    public string ColiseumId = "";
    public string OpponentId = "";

    /// <summary>In the opponent's slot order.</summary>
    public List<UserMercenary> OpponentMercenaries = [];
    public List<Talisman> OpponentTalismans = [];
}
