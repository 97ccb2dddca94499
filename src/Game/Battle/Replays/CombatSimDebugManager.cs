using Brask.Client;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Lets a developer save or upload the running battle's replay.</summary>
public sealed class CombatSimDebugManager : Component
{
    public SimSystem Sim { get; private set; } = null!;

    public void Init(SimSystem sim) => Sim = sim;

    /// <returns>The replay's name; null when the record can't be serialized.</returns>
    public string? SaveReplay() => Save(null, upload: false);

    /// <returns>The replay's name, before the server has answered.</returns>
    public string? SaveAndUploadReplay(Action<bool>? onUploaded) => Save(onUploaded, upload: true);

    /// <summary>Does nothing: it names no file. Replays are picked in the bench's menu.</summary>
    public void LoadReplay() => SimReplay.LoadReplay(null);

    /// <inheritdoc cref="LoadReplay"/>
    public void UploadExistingReplay() => SimReplay.LoadReplay(null, upload: true);

    private string? Save(Action<bool>? onUploaded, bool upload) =>
        SimReplay.SaveReplay(Sim, GamedataManager.Instance?.Version ?? "", $"{BuildInfo.CL}", onUploaded, upload);
}
