/*
 * Decodes protocol-buffers bytes into a table, guided by a script table that maps each field
 * number to a name, a kind and an optional repeated flag. Decode turns that description into Field
 * records and reads header by header; ReadField picks the reading by kind and calls Decode again
 * for a nested message, and Field.Store puts the value in place.
 */
using Hushery.Engine;
using ProtoBuf;
using ProtoBuf.Serializers;
using WireReader = ProtoBuf.ProtoReader.State;

/// <summary>The scripts' module "pb": protocol-buffers bytes to tables, by a description of the fields.</summary>
internal sealed class ProtobufModule(IScriptEnvironment scripts)
{
    private const int MostLevels = 64;

    public static IScriptTable Make(IScriptEnvironment scripts)
    {
        var protobuf = new ProtobufModule(scripts);
        var module = scripts.NewTable();
        module["decode"] = scripts.NewFunction("pb.decode", (IScriptTable fields, byte[] bytes) => protobuf.Decode(fields, bytes, 1));
        return module;
    }

    private IScriptTable Decode(IScriptTable description, byte[] bytes, int level)
    {
        // A description may refer to itself, so the bytes decide how deep the recursion goes.
        if (level > MostLevels)
            throw new InvalidDataException($"The message has more than {MostLevels} levels.");

        // The whole description is checked first: a wrong entry fails even if its field never
        // occurs in the bytes.
        var fields = description.ReadEntries().ToDictionary(entry => entry.Key as int? ?? throw Undescribed(entry.Key), Field.From);
        var message = scripts.NewTable();
        // A repeated field that is absent thus gives an empty table, while any other absent field
        // stays nil.
        foreach (var field in fields.Values.Where(field => field.Repeats))
            message[field.Name] = field.List = scripts.NewTable();

        var reader = WireReader.Create(bytes.AsMemory(), null);
        try
        {
            while (reader.ReadFieldHeader() is > 0 and var number)
            {
                if (fields.TryGetValue(number, out var field))
                    ReadField(ref reader, field, message, level);
                else
                    reader.SkipField();
            }

            // The end of the loop alone is no success: the reader must also stand exactly behind
            // the last byte.
            return reader.GetPosition() == bytes.Length ? message : throw new EndOfStreamException();
        }
        catch (EndOfStreamException e)
        {
            throw new InvalidDataException("The bytes end inside a field.", e);
        }
        finally
        {
            reader.Dispose();
        }
    }

    private void ReadField(ref WireReader reader, Field field, IScriptTable message, int level)
    {
        switch (field.Kind)
        {
            // Packed numbers share one length-delimited block. For field 1, the bytes 0A 02 05 07
            // give 5 and 7, just as 08 05 08 07 do unpacked.
            case "int32" when field.Repeats && reader.WireType == WireType.String:
                foreach (var packed in RepeatedSerializer.CreateList<int>().ReadRepeated(ref reader, SerializerFeatures.WireTypeVarint, []))
                    field.Store(message, packed);
                break;
            case "int32": field.Store(message, reader.ReadInt32()); break;
            case "string": field.Store(message, reader.ReadString()); break;
            // Field.From admits only three kinds, so what is left here is a table.
            default: field.Store(message, Decode((IScriptTable)field.Kind, reader.AppendBytes([]), level + 1)); break;
        }
    }

    private static ArgumentException Undescribed(object number) =>
        new($"Field {number} needs a number, a name and a kind: \"int32\", \"string\" or a table of fields.");

    private sealed record Field(string Name, object Kind, bool Repeats)
    {
        /// <summary>
        /// Belongs to one Decode call, which makes its own records, so nested messages of the same
        /// description don't share lists.
        /// </summary>
        public IScriptTable? List { get; set; }

        public static Field From(KeyValuePair<object, object> entry) =>
            entry.Value is IScriptTable field && field["name"] is string name && field["kind"] is ("int32" or "string" or IScriptTable) and var kind
                ? new Field(name, kind, field["repeated"] is true)
                : throw Undescribed(entry.Key);

        /// <summary>
        /// Lists grow from index 1; without a list, a later occurrence replaces the earlier one.
        /// </summary>
        public void Store(IScriptTable message, object value)
        {
            if (List != null)
                List.HandOver(List.Length + 1, value);
            else
                message.HandOver(Name, value);
        }
    }
}
