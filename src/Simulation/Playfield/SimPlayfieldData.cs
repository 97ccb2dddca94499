/*
 * Reads a playfield from its table row, or takes a finished one, and builds its collision lines
 * either way, because move tests skip walls that have none.
 */
namespace Brask.Simulation;

/// <summary>A playfield ready for battle. A text that can't be read gives an empty field without walls.</summary>
public sealed class SimPlayfieldData
{
    public SimPlayfieldData(SimPlayfieldModel? model)
    {
        if (!string.IsNullOrEmpty(model?.JSON))
        {
            // A row without text leaves ID null, while a malformed text still keeps its ID.
            ID = model.ID;
            playfield = Parse(model.JSON);
        }

        playfield.InitRuntimeData();
    }

    /// <summary>
    /// Keeps the given object itself, so the lines are built on the caller's vertices.
    /// </summary>
    public SimPlayfieldData(PlayfieldConfig playfield)
    {
        this.playfield = playfield;
        playfield.InitRuntimeData();
    }

    [JsonProperty("id")]
    public string? ID { get; }

    [JsonProperty("playfield")]
    public PlayfieldConfig playfield { get; } = new();

    public override string ToString() => $"PlayfieldConfig - ID: {ID}\n{playfield}\n";

    private static PlayfieldConfig Parse(string json)
    {
        try
        {
            // The JSON text null deserializes to null without an exception.
            return JsonConvert.DeserializeObject<PlayfieldConfig>(json) ?? new PlayfieldConfig();
        }
        catch (JsonException)
        {
            return new PlayfieldConfig();
        }
    }
}
