namespace Brask.Tests.Window;

public sealed class SavedGameTests
{
    [Fact]
    public void A_saved_game_that_cannot_be_opened_is_explained_in_the_window_and_without_it_the_game_begins()
    {
        var data = Directory.CreateTempSubdirectory("sarvik-data-");
        string file = Path.Combine(data.CreateSubdirectory("server").FullName, "server.db");
        File.WriteAllText(file, "Dear diary");

        using (var game = new GameSession("--probe", "--data", data.FullName))
        {
            game.Tap("Try again");
            game.Find("Quit");
            File.Delete(file);
            game.Tap("Try again");
            game.Tap("ConsentCheckbox");
            game.Quit();
        }
        data.Delete(recursive: true);
    }
}
