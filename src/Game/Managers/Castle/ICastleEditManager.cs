using Brask.Client;
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>Edits of the castle on a local copy, which can be undone one by one until they are saved.</summary>
public interface ICastleEditManager
{
    event Action? OnLocalCastleUpdated;

    /// <summary>The stored castle with all edits that the server has not confirmed yet.</summary>
    Castle LocalCastle { get; }

    /// <summary>In the advanced view the screens collect edits; otherwise they save each one at once.</summary>
    bool InAdvanceView { get; }

    void SetEditMode(bool inAdvanceView);

    /// <summary>
    /// Sends the edits, after any save that is still under way. A failure makes them unsaved changes again. But what the server refuses
    /// stays only in the advanced view, where the player can change or undo it; otherwise it is taken back, and the rest is saved.
    /// </summary>
    /// <param name="onComplete">Also called when there is nothing to save.</param>
    void Save(Action<ResponseError?>? onComplete);

    /// <summary>Call it after an edit: saves it at once, unless the advanced view collects edits.</summary>
    /// <param name="onSuccess">Not called if the save fails.</param>
    void FinishEdit(Action? onSuccess = null);

    /// <summary>Discards the unsaved changes without an event. Edits that are being saved stay.</summary>
    void Reset();

    /// <summary>Whether there are edits that <see cref="Save"/> has not been called for.</summary>
    bool HasChanges();

    void Undo();

    /// <summary>Removes all defenders and talents. The rooms keep their affinities.</summary>
    void LocalUnequipAll();

    void LocalChangeRoomAffinity(string roomId, string affinityId);

    void LocalEquipTalent(int slotId, string talentId);

    void LocalUnequipTalent(int slotId);

    /// <summary>A hero who already defends another slot changes places with whoever is in this one.</summary>
    void LocalEquipMercenary(int slotId, string mercenaryId);

    void LocalUnequipMercenary(int slotId);
}
