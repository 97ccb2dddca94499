/*
 * Looks up the test battles by their integer id through the base table.
 */
namespace Brask.Client.Gamedata;

public sealed class SmokeTestDataWrapper : BaseGameData<SmokeTestData, int>
{
    public SmokeTestData? GetSmokeTestDataByID(int id) => FindByPK(id);
}
