/*
 * Packs small folders of source files and compares the documents that come out, or the message of
 * the exception. Each test writes its tables and texts with Write and then calls
 * GamedataPacker.Pack on the folder. xUnit creates the class anew for each test, so each has a
 * temporary folder of its own, which Dispose deletes.
 */
using Brask.Sarvik.Packer;

namespace Brask.Tests.GameData;

public sealed class GamedataPackerTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Words_get_ids_and_records_become_texts()
    {
        // Text ids are built from table, "apart" columns and label, so "Hallo!" becomes
        // ID_DIALOGUES_HELLO_2_TEXT; texts in a list are also numbered from 1. "ID_TWO" is an id
        // already and stays, "look" turns into a JSON string, and "_note" is dropped.
        Write("gamedata/story/dialogues.json", """
            {
                "pk": "id", "apart": ["id", "seq"], "texts": {"bubble": "TEXT", "lines": "LINE"}, "documents": ["look"],
                "items": [{"id": "hello", "seq": 2, "bubble": "Hallo!", "lines": ["One", "ID_TWO"], "look": {"at": 1.5}, "_note": "waves"}]
            }
            """);
        Write("gamedata/texts/en/story.json", """{"ID_TWO": "Two"}""");
        Write("gamedata/texts/de/story.json", """{"ID_DIALOGUES_HELLO_2_LINE_1": "Eins"}""");
        Write("OfflineData/offline_loc_en.json", """{"items": [{"id": "ID_YES", "desc": "Yes"}]}""");
        Write("OfflineData/offline_loc_de.json", """{"items": [{"id": "ID_YES", "desc": "Ja"}]}""");

        var documents = GamedataPacker.Pack(folder);

        Assert.Equal(
            """{"dialogues":{"pk":"id","items":[{"id":"hello","seq":2,"bubble":"ID_DIALOGUES_HELLO_2_TEXT","lines":["ID_DIALOGUES_HELLO_2_LINE_1","ID_TWO"],"look":"{\"at\":1.5}"}]}"""
            + ""","localization":{"pk":"id","items":[{"id":"ID_DIALOGUES_HELLO_2_LINE_1","desc":"One"},{"id":"ID_DIALOGUES_HELLO_2_TEXT","desc":"Hallo!"},{"id":"ID_TWO","desc":"Two"},{"id":"ID_YES","desc":"Yes"}]}}""",
            documents["gamedata"]);
        // German keeps the full list of ids: "Eins" and "Ja" are translated, while the two texts
        // without a translation take the default words.
        Assert.Equal(
            """{"pk":"id","items":[{"id":"ID_DIALOGUES_HELLO_2_LINE_1","desc":"Eins"},{"id":"ID_DIALOGUES_HELLO_2_TEXT","desc":"Hallo!"},{"id":"ID_TWO","desc":"Two"},{"id":"ID_YES","desc":"Ja"}]}""",
            documents["loc_de"]);
    }

    /// <summary>
    /// The last case has two rows with the id 1, whose names would both become ID_ITEMS_1_NAME;
    /// different words under one id must not overwrite each other silently.
    /// </summary>
    [Theory]
    [InlineData("""{"pk": "id", "items": [}""", "items.json")]
    [InlineData("""{"items": []}""", "a table has \"pk\" and \"items\"")]
    [InlineData("""{"pk": "id", "texts": {"a": "NAME"}, "items": [{"id": 1, "a": "x"}, {"id": 1, "a": "y"}]}""", "two texts ID_ITEMS_1_NAME")]
    public void A_mistake_is_named_with_its_file(string table, string told)
    {
        Write("gamedata/items.json", table);

        Assert.Contains(told, Assert.Throws<FormatException>(() => GamedataPacker.Pack(folder)).Message);
    }

    /// <summary>
    /// Creates the folders on the way, as WriteAllText doesn't.
    /// </summary>
    private void Write(string file, string text)
    {
        string path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
