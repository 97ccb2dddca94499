using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>Hears which talisman was chosen.</summary>
public interface ITalismanSelectedListener
{
    void OnTalismanSelected(Talisman talisman);
}
