namespace Brask.Tests;

public class SmokeTests
{
    [Fact]
    public void The_solution_builds_and_tests_run() => Assert.True(true);
}
