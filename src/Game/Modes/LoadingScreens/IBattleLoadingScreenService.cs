/*
 * Separates the battle loading screen by type, adding no members to ILoadingScreenService.
 */
namespace Brask.Sarvik;

public interface IBattleLoadingScreenService : ILoadingScreenService;
