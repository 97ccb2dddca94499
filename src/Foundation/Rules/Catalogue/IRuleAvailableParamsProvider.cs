namespace Brask.Pellam.RuleTrees;

/// <summary>Tells editors and validators which parameters a rule tree may test.</summary>
public interface IRuleAvailableParamsProvider
{
    List<string> GetAvailableParams();

    RuleAvailableParamValues? GetAvailableParamValues(string name);
}
