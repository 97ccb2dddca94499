/*
 * Creates an empty command from the type name found in a recorded battle, whose fields are then
 * open to be filled. Each lookup runs a factory, so commands never share an instance. Types that
 * are not listed, such as SimCommand_CreateAgent, are refused with an exception.
 */
namespace Brask.Simulation;

/// <summary>The commands that a recorded battle may hold.</summary>
public static class SimCommandTable
{
    /// <summary>
    /// Each factory runs once here just to learn its type's full name, so the parameterless
    /// constructors must work without a simulation. Listing a type twice makes ToDictionary throw,
    /// and renaming a class or its namespace changes the key by which older records find it.
    /// </summary>
    private static readonly Dictionary<string, Func<SimSystemCommand>> commands = new Func<SimSystemCommand>[]
    {
        () => new SimCommand_ActivateSupportMerc(),
        () => new SimCommand_AllySelectSkill(),
        () => new SimCommand_AttackMove(),
        () => new SimCommand_AutoMove(),
        () => new SimCommand_CancelBasicAttack(),
        () => new SimCommand_CancelUseSkill(),
        () => new SimCommand_ChangeLeader(),
        () => new SimCommand_Cheat(),
        () => new SimCommand_ClearPlayerTarget(),
        () => new SimCommand_EndMatch(),
        () => new SimCommand_ForfeitMatch(),
        () => new SimCommand_Log(),
        () => new SimCommand_LoopBasicAttack(),
        () => new SimCommand_PauseSim(),
        () => new SimCommand_PlayerMove(),
        () => new SimCommand_PlayerTarget(),
        () => new SimCommand_RefillPlayerMana(),
        () => new SimCommand_RequestNisMove(),
        () => new SimCommand_Retreat(),
        () => new SimCommand_ReviveAllies(),
        () => new SimCommand_SoftPauseSim(),
        () => new SimCommand_SoftResumeSim(),
        () => new SimCommand_UseBasicAttack(),
        () => new SimCommand_UseDodge(),
        () => new SimCommand_UseSiegeSkill(),
        () => new SimCommand_UseSkill(),
    }.ToDictionary(create => create().GetType().FullName!);

    /// <summary>
    /// A null name is looked up as an empty one because TryGetValue throws on a null key.
    /// </summary>
    public static SimSystemCommand Create(string? typeName) => commands.TryGetValue(typeName ?? "", out var create)
        ? create()
        : throw new JsonSerializationException($"A recorded battle holds no command '{typeName}'");
}
