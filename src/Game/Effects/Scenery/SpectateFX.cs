/*
 * Creates a pool of up to five fireworks for each side at the start and reuses them, playing one
 * for each ON_SPECTATOR_CHEER message. ArenaCrowd broadcasts that message with the side's number.
 * The component listens only while it is enabled.
 */
using Brask.Events;
using Engine;

/// <summary>Fireworks on the side of the arena that is cheered: 0 is blue, anything else red.</summary>
public sealed class SpectateFX : Component
{
    public const int MAX_FIREWORKS_PER_SIDE = 5;

    public SceneObject redTeamFXPrefab = null!;
    public SceneObject blueTeamFXPrefab = null!;

    private Particles[] activeRedTeamFX = [];
    private Particles[] activeBlueTeamFX = [];

    protected override void OnCreate() => (activeRedTeamFX, activeBlueTeamFX) = (Instantiate(redTeamFXPrefab), Instantiate(blueTeamFXPrefab));

    protected override void OnEnable() => GameEventsManager.Instance.RegisterListener(GameEventsConstants.ON_SPECTATOR_CHEER, Cheer);

    protected override void OnDisable() => GameEventsManager.Instance.UnregisterListener(GameEventsConstants.ON_SPECTATOR_CHEER, Cheer);

    /// <summary>
    /// Copies without a Particles component are dropped by OfType, so a template lacking one gives
    /// an empty pool and its side shows nothing.
    /// </summary>
    private Particles[] Instantiate(SceneObject template) =>
    [
        .. Enumerable.Range(0, MAX_FIREWORKS_PER_SIDE)
            .Select(_ => template.Copy(Object, template.Transform.WorldPosition, template.Transform.LocalRotation).Get<Particles>())
            .OfType<Particles>(),
    ];

    /// <summary>
    /// Takes the first idle firework. If all five are still playing, Find gives null and a sixth
    /// cheer is dropped. A null side converts to 0 and counts as blue.
    /// </summary>
    private void Cheer(object? side) =>
        Array.Find(Convert.ToInt32(side) == 0 ? activeBlueTeamFX : activeRedTeamFX, static firework => !firework.IsPlaying)?.Play();
}
