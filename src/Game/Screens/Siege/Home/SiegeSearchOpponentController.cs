using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Covers the screen while the server looks for a castle to besiege.</summary>
public sealed class SiegeSearchOpponentController : WindowController
{
    private Action<Siege>? onSiegeOpponentFound;
    private Siege? siege;
    private bool error;

    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    /// <summary>Looks for an opponent for this party and the attack talents that are ready.</summary>
    /// <param name="onErrorFindingOpponent">Called in place of the other callback.</param>
    public void Init(List<string> partyIds, Action<Siege> onSiegeOpponentFound, Action onErrorFindingOpponent)
    {
        this.onSiegeOpponentFound = onSiegeOpponentFound;
        Sieges.RegisterPartyAndGetOpponent(partyIds, GetReadyTalents(), (failure, found) => TakeAnswer(failure, found, onErrorFindingOpponent));
    }

    /// <summary>Looks for another opponent for the party that is already on its way.</summary>
    /// <param name="onErrorFindingOpponent">Called in place of the other callback.</param>
    public void Init(Action<Siege> onSiegeOpponentFound, Action onErrorFindingOpponent)
    {
        this.onSiegeOpponentFound = onSiegeOpponentFound;
        Sieges.GetNextSiege((failure, found) => TakeAnswer(failure, found, onErrorFindingOpponent));
    }

    public override void OnWindowIntroComplete()
    {
        base.OnWindowIntroComplete();
        Run(FinishWhenAnswered());
    }

    private static List<string> GetReadyTalents()
    {
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        return [.. Enumerable.Range(0, UISiegeAttackSkillsController.NUMBER_OF_ATTACK_TALENTS)
            .Select(slot => Sieges.EquippedTalents.GetValueOrDefault(slot))
            .OfType<string>()
            .Where(talent => Sieges.FindTalentStat(talent)?.IsResting(now) != true)];
    }

    private void TakeAnswer(ResponseError? failure, Siege? found, Action onError)
    {
        (siege, error) = (found, failure != null || found == null);
        if (error)
            onError();
    }

    private IEnumerator<Wait> FinishWhenAnswered()
    {
        yield return Wait.Until(() => siege != null || error);
        if (siege != null)
            onSiegeOpponentFound?.Invoke(siege);
        Close();
    }
}
