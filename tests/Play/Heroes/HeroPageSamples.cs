using Table;
using Yunfan.Game;

namespace Yunfan.Tests;

public sealed class HeroPageSamples : PageSamples
{
    const int Captain = 1005;

    static TablePerson Row => TableDataManager.GetById<TablePerson>(Captain);

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["PersonNewPersonUI"] = () => [new PersonNewPersonUI.PersonNewPersonUIParam(Row)],
        ["PersonSkillInfoUI"] = () => [Captain, 2, 5002, 2, 5, -400],
        ["PersonSkillInfoUI2022"] = () => [PersonConfig.Instance.GetPersonSkills(Row, 30)[0]],
    };
}
