using Brask.Sarvik.UI;

namespace Brask.Sarvik.Managers;

/// <summary>Takes over the clicks on a party view's cards.</summary>
public interface IPartyViewFlowHandler
{
    void OnPartyViewCardClick(UICharacterCardView card);
}
