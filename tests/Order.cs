using Xunit.Sdk;
using Xunit.v3;

// There is one game in a process, so its tests run one after another: by class, and there as they are written. By itself xUnit takes another
// order in every run and in every folder, and a test that minds it would fail for somebody else.
[assembly: Parallelization(Mode = ParallelMode.None)]
[assembly: TestCollectionOrderer(typeof(Yunfan.ByName))]
[assembly: TestMethodOrderer(typeof(UnorderedTestMethodOrderer))]
[assembly: TestCaseOrderer(typeof(UnorderedTestCaseOrderer))]

namespace Yunfan;

/// <summary>Each class is a collection of its own, which is named like it.</summary>
sealed class ByName : ITestCollectionOrderer
{
    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> collections) where T : ITestCollection =>
        [.. collections.OrderBy(collection => collection.TestCollectionDisplayName, StringComparer.Ordinal)];
}
