namespace Brask.Simulation.Samples;

public static partial class SampleBattles
{
    /// <summary>A hall of 20 by 60 metres. Its corners run counter-clockwise, so that its walls keep agents inside.</summary>
    private const string Hall = """
        {"f":[{"x":-10,"y":-10},{"x":10,"y":-10},{"x":10,"y":50},{"x":-10,"y":50}],
        "w":[{"id":0,"x":0,"y":0},{"id":1,"x":0,"y":15},{"id":2,"x":0,"y":30},{"id":3,"x":0,"y":45}],
        "s":{"ex":0,"ey":200,"fx":0,"fy":1}}
        """;

    /// <summary>Three heroes walk up a hall and beat two waves.</summary>
    public static SampleBattle WalledRoom() => InHall("""
        [{"p":"hall","l":"hall","v":[
          {"id":0,"e":[{"id":"foe","x":-3,"y":15},{"id":"foe","x":3,"y":15,"t":1}]},
          {"id":1,"s":1,"v":0,"ws":500,"we":500,"e":[{"id":"foe","x":0,"y":35},{"id":"foe","x":5,"y":40,"e":12}]}]}]
        """);

    /// <summary>Three heroes who find their way by themselves, in rooms that may use the playfield "hall".</summary>
    public static SampleBattle InHall(string dungeon) =>
        new(CreateAutoInput("hero", "hero", "hero"), CreateHallData(dungeon));

    /// <summary>
    /// A gate to run into and a chest; an escort to bring to the end of the hall; a cinematic and a boss.
    /// </summary>
    public static SampleBattle ThreeRooms() => new(
        CreateAutoInput("hero", "hero", "hero"),
        CreateHallData($"[{GateRoom},{EscortRoom},{BossRoom}]")
            .Add<SimInteractableData>("chest", """{"id":"chest","mid":"box"}""")
            .Mercenary("box", Fighter(health: 10, attack: 0, moveSpeed: 0))
            .Mercenary("friend", Fighter(health: 2000, attack: 10, moveSpeed: 150))
            .Mercenary("boss", Fighter(health: 3000, attack: 60, moveSpeed: 60)));

    private const string GateRoom = """
        {"p":"gate","l":"hall",
        "g":[{"i":1,"a":10,"b":20,"x":-10,"y":20,"s":4,"v":1,"q":2,"p":1}],
        "v":[{"id":0,"s":4,"v":1,"e":[{"id":"foe","x":0,"y":30}]}],
        "j":[{"i":7,"x":0,"y":45,"p":"chest","s":0,"hl":true,"at":true}],
        "o":[{"i":0,"o":[{"i":0,"o":5,"t":0,"v":1},{"i":1,"o":2,"t":7,"v":1}]}],
        "k":[{"s":8,"v":0,"c":3,"e":-1}]}
        """;

    private const string EscortRoom = """
        {"p":"escort","l":"hall",
        "way":[{"id":0,"x":0,"y":0},{"id":1,"x":0,"y":15},{"id":2,"x":0,"y":30},{"id":3,"x":0,"y":45,"t":3}],
        "es":[{"i":0,"id":"friend","x":0,"y":5,"b":1,"s":5,"rn":800}],
        "v":[{"id":0,"s":5,"e":[{"id":"foe","x":0,"y":25}]}],
        "o":[{"i":0,"s":13,"o":[{"i":0,"o":8,"t":3,"v":1}]}],
        "k":[{"s":8,"v":0,"c":3,"e":-1}]}
        """;

    private const string BossRoom = """
        {"p":"boss","l":"hall",
        "n":[{"t":"boss_enters","s":13,"l":200,"p":[{"y":10,"b":1,"g":true}]}],
        "v":[{"id":0,"s":5,"ws":1000,"e":[{"id":"boss","x":0,"y":30,"e":2}]}],
        "o":null}
        """;

    private static SimInput CreateAutoInput(params string[] heroes)
    {
        var input = CreateInput(heroes);
        input.Config.AutoMove = input.Config.AutoSkill = 1;
        input.Config.LootCount = 1;
        return input;
    }

    private static SampleGameData CreateHallData(string dungeon) => CreateGameData()
        .Playfield("hall", Hall)
        .Dungeon("d1", dungeon);
}
