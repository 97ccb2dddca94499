namespace Brask.Gameplay.Combat;

public sealed class CombatSkillController
{
    public void CleanUp()
    {
    }
}
