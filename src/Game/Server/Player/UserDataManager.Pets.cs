using System.Numerics;

/// <summary>What the scripts of the pets' screens keep between them.</summary>
public partial class UserDataManager
{
    public int CatAction;
    public bool CatTimeDwonOpen;
    public bool InPlaceCatThings;
    public bool TemListFirst;
    public bool IsCatUiOpent;
    public bool isFirstCatEnt;
    public bool Nofistenter;
    public bool HuangyuandianYesOnclickRepair;
    public int FoodNum;

    // The guide through these screens.
    public int GuidStupNum;
    public int GuidFirstStupNum;
    public bool CatGuidIsCanTouch;
    public Vector3 GuidPos;
    public Vector3 GuidFingerPos;
    public Vector3 GuidFingerEFPos;

    /// <summary>The ids of the open forms, the topmost last.</summary>
    public List<int>? CatUiFormDic;

    /// <summary>Actions by pet.</summary>
    public Dictionary<int, int>? CatAtionInfo;

    /// <summary>The last value of each pet, and a pet's id for every change.</summary>
    public Dictionary<int, int>? OldCatValue;
    public List<int>? ChangValueId;

    public List<int> GetCatUiFormDic() => CatUiFormDic ??= [];

    /// <summary>Puts a form on top.</summary>
    public void SetCatUiFormDic(int formId)
    {
        var forms = GetCatUiFormDic();
        forms.Remove(formId);
        forms.Add(formId);
    }

    /// <summary>-1 when no form is open.</summary>
    public int GetCatFormListTop() => CatUiFormDic is [.., var top] ? top : -1;

    /// <summary>-1 stands for the topmost form.</summary>
    public bool RemoveCatFormByIndex(int formId)
    {
        if (CatUiFormDic is not { Count: > 0 } forms)
            return false;
        if (formId != -1)
            return forms.Remove(formId);

        forms.RemoveAt(forms.Count - 1);
        return true;
    }

    public Dictionary<int, int> ReturnCatAtionInfoDic() => CatAtionInfo ??= [];

    public int GetCatAtion(int petId) => CatAtionInfo?.GetValueOrDefault(petId, 1) ?? 1;

    /// <summary>A pet keeps its first action.</summary>
    public void CatAtionInfoSave(int petId, int action) => ReturnCatAtionInfoDic().TryAdd(petId, action);

    public List<int> GetChangValueList() => ChangValueId ??= [];

    public void SaveCatValue(int petId, int value)
    {
        OldCatValue ??= [];
        if (OldCatValue.TryGetValue(petId, out var old) && old == value)
            return;

        OldCatValue[petId] = value;
        GetChangValueList().Add(petId);
    }
}
