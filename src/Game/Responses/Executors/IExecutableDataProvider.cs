/*
 * Gives callers one way to read action data, whatever holds it.
 */
namespace Brask.Pellam.ExecutorSystem;

public interface IExecutableDataProvider
{
    ExecutableData GetData();
}
